/** The difference between two versions of a list, with ascending indexes. */
export interface ListChanges {
  /** Indexes in the old list. */
  removed: number[];
  /** Indexes in the new list. */
  added: number[];
}

/** How many adjacent items may change together. */
const REACH = 16;
/** With more changes than this, recomputing everything is just as fast. */
const MOST_CHANGES = 64;

/**
 * Finds a few changes: items that were added, removed, moved or replaced. Returns undefined when the lists
 * differ more.
 */
export function findChanges<T>(before: readonly T[], after: readonly T[]): ListChanges | undefined {
  const changes: ListChanges = { removed: [], added: [] };
  const { removed, added } = changes;
  let i = 0;
  let j = 0;
  while (removed.length + added.length <= MOST_CHANGES) {
    while (i < before.length && j < after.length && before[i] === after[j]) {
      i++;
      j++;
    }
    const step = i < before.length && j < after.length ? findNextMatch(before, i, after, j) : undefined;
    const nextI = step ? i + step.removed : before.length;
    const nextJ = step ? j + step.added : after.length;
    if (nextI - i + nextJ - j > MOST_CHANGES) return undefined;
    while (i < nextI) removed.push(i++);
    while (j < nextJ) added.push(j++);
    if (!step) return changes;
  }
  return undefined;
}

/** How many items to skip in each list until they match again. */
function findNextMatch<T>(before: readonly T[], i: number, after: readonly T[], j: number) {
  for (let step = 1; step <= REACH; step++) {
    const nextBefore = before[i + step];
    const nextAfter = after[j + step];
    if (nextBefore !== undefined && nextBefore === after[j]) return { removed: step, added: 0 };
    if (nextAfter !== undefined && nextAfter === before[i]) return { removed: 0, added: step };
    if (nextBefore !== undefined && nextBefore === nextAfter) return { removed: step, added: step };
  }
  return undefined;
}

/** Updates a list of computed values in place; it may still lack the last ones. */
export function applyChanges<T>(
  values: T[],
  { removed, added }: ListChanges,
  workOut: (position: number) => T,
): void {
  for (const position of removed.toReversed()) values.splice(position, 1);
  for (const position of added) {
    if (position > values.length) break;
    values.splice(position, 0, workOut(position));
  }
}
