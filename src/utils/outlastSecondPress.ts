import { delay } from './delay';

/** In milliseconds, from the first press. */
const LATEST_SECOND_PRESS = 700;

/**
 * For a button whose row leaves the list: the next row moves up under the finger, and an impatient second press would act
 * on that one, too. Resolves like the request, but not before such a press has come. Until then, the button must stay where
 * it is, or the busy indicator cover the list.
 */
export async function outlastSecondPress<Answer>(request: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([request, delay(LATEST_SECOND_PRESS)]);
  return answer;
}
