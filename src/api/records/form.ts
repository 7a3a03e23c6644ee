/** What was answered, by the names of the questions. */
export type FormAnswers = Record<string, string | string[]>

/** A question as the server describes it. Fairs and their registrations name its parts differently. */
export interface FormQuestion {
  /** The key of the answer. */
  name: string
  title?: string
  label?: string
  labelHint?: string
  placeholder?: string
  key?: string
  type?: string
  require?: boolean | string
  warn?: boolean | string
  options?: { label: string; value: string | number }[]
  option?: { name: string; value: string | number }[]
  /** What stands behind the answer, such as a number of persons. */
  txtHint?: string
  /** "true" asks it of each further person too. */
  isAdd?: string
  value?: unknown
}
