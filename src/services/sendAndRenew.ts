import { Failure, isLost, isRefusal, told, withoutWord } from './request'

/**
 * Sends what changes something that pages show, and goes on once the server has done it. What they show is then read
 * again: after a refusal too, since it isn't as it looked, and after a lost answer. Ends when `done` and `renew` have.
 */
export async function sendAndRenew<Answer>(
  send: () => Promise<Answer | false | undefined> | false,
  done: (answer: Answer) => unknown,
  renew: () => unknown,
  lost = '网络异常，请以最新状态为准',
) {
  let following: unknown
  let renewed: unknown
  try {
    const answer = await withoutWord(send)
    if (answer) following = done(answer)
  } catch (error) {
    throw isLost(error) && !(error instanceof Failure && error.isTold) ? told(lost) : error
  } finally {
    // Whether it can be read says nothing about what has been done.
    renewed = Promise.allSettled([renew()])
  }
  await following
  await renewed
}

/** The same for what leads on to another page: only a refusal has this one read again. For a `catch`. */
export const orRenew =
  (renew: () => unknown) =>
  (error: unknown): never => {
    if (isRefusal(error)) void renew()
    throw error
  }
