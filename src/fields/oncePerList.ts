/**
 * Memoizes a function of a list, such as an index, in a WeakMap. Only for lists that are replaced instead of changed
 * in place.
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
