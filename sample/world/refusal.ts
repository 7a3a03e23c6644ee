/** Ends an answer with a message for the user; nothing may have changed yet. */
export class Refusal extends Error {}

export function demand(holds: unknown, message: string): asserts holds {
  if (!holds) throw new Refusal(message)
}
