import { delay } from './delay';

/** The time after which nobody presses a second time out of impatience, in milliseconds. */
const LATEST_SECOND_PRESS = 700;

/**
 * For a button that removes its row from a list: the next row moves up under the finger, where a second press would act on it,
 * too. Resolves like the request, but not before such a press would have come. Until then, keep the row where it is and its
 * button disabled, or cover the list with the busy indicator.
 */
export async function outlastSecondPress<Answer>(request: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([request, delay(LATEST_SECOND_PRESS)]);
  return answer;
}
