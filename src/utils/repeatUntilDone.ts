import { delay } from './delay';

/** The longest pause between two attempts, in seconds. */
const LONGEST_WAIT = 60;

/**
 * Repeats the attempt until it resolves to true, each time after a longer pause, or until it is no longer wanted.
 *
 * @param attempt receives the number of attempts before it
 */
export async function repeatUntilDone(
  attempt: (count: number) => Promise<boolean>,
  isWanted: () => boolean,
): Promise<void> {
  let seconds = 2;
  for (let count = 0; isWanted() && !(await attempt(count)); count += 1) {
    await delay(seconds * 1000);
    seconds = Math.min(seconds * 2, LONGEST_WAIT);
  }
}
