import { fileEnding } from '@/platform/files'

const ENDINGS = {
  word: 'doc docx docm dot dotx dotm',
  excel: 'xls xlsx xlsm xlsb xlt xltx xltm csv',
  ppt: 'ppt pptx pptm pot potx potm pps ppsx ppsm',
  pdf: 'pdf',
}
export type DocumentKind = keyof typeof ENDINGS

const kinds = new Map(
  Object.entries(ENDINGS).flatMap(([kind, endings]) =>
    endings.split(' ').map((ending) => [ending, kind as DocumentKind] as const),
  ),
)

/** What a document is, by its address; undefined when nothing says so. */
export const documentKind = (address?: string | null) => kinds.get(fileEnding(address ?? ''))
