/** In milliseconds. On a lost connection some devices would wait for the answer forever. */
export const LONGEST_WAIT = 60_000;

const starts = new Set<{ at: number }>();

/** Runs what stores the content of an open editor, or sends it. */
export async function whileSaving<Result>(save: () => Result): Promise<Awaited<Result>> {
  const start = { at: Date.now() };
  starts.add(start);
  try {
    return await save();
  } finally {
    starts.delete(start);
  }
}

/** Whether it is too late to ask if what was entered should be dropped: the platform may have it already. */
export function isBeingSaved(): boolean {
  return [...starts].some(({ at }) => Date.now() - at < LONGEST_WAIT);
}
