/**
 * Loads what is not pushed. When the member changes it in the meantime, the response may be older than that, so it loads
 * again.
 *
 * @param getHeld what this device holds: each change makes a new object of it
 */
export async function loadUnchanged<Answer>(
  getHeld: () => object,
  load: () => Promise<Answer>,
): Promise<Answer> {
  const held = getHeld();
  const answer = await load();
  return getHeld() === held ? answer : loadUnchanged(getHeld, load);
}
