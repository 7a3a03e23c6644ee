/** Of several answers only that to the newest call counts; the others, failures too, come to nothing. */
export function latestOnly<Arguments extends unknown[], Result>(ask: (...args: Arguments) => Promise<Result>) {
  let newest = 0
  return async (...args: Arguments): Promise<Result | undefined> => {
    const own = ++newest
    try {
      const result = await ask(...args)
      return own === newest ? result : undefined
    } catch (error) {
      if (own !== newest) return undefined
      throw error
    }
  }
}
