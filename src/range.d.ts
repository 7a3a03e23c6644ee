/** Newer than the rest of the language that the type checker allows here, but known to all browsers of the range. */
interface Array<T> {
  findLast<S extends T>(matches: (value: T, index: number, array: T[]) => value is S): S | undefined
  findLast(matches: (value: T, index: number, array: T[]) => unknown): T | undefined
  findLastIndex(matches: (value: T, index: number, array: T[]) => unknown): number
}
interface ReadonlyArray<T> {
  findLast<S extends T>(matches: (value: T, index: number, array: readonly T[]) => value is S): S | undefined
  findLast(matches: (value: T, index: number, array: readonly T[]) => unknown): T | undefined
  findLastIndex(matches: (value: T, index: number, array: readonly T[]) => unknown): number
}
