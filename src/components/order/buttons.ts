/** A button of `OrderButtons`. */
export interface ActionButton<Action> {
  text: string
  /** Without one it only tells something. */
  action?: Action
  isMain?: boolean
}
