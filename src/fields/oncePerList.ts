/**
 * Keeps what was worked out for a list, such as an index, as long as the list lives. For lists that
 * are replaced when they change.
 */
export function oncePerList<T, R>(workOut: (list: readonly T[]) => R): (list: readonly T[]) => R {
  const results = new WeakMap<readonly T[], R>();
  return (list) => {
    const known = results.get(list);
    if (known !== undefined) return known;
    const result = workOut(list);
    results.set(list, result);
    return result;
  };
}
