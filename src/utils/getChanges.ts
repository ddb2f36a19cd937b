import { isEqual } from './lists';

/** The values of `after` that differ from those of `before`. */
export function getChanges<Values extends object>(before: Partial<Values>, after: Values): Partial<Values> {
  const keys = Object.keys(after) as (keyof Values)[];
  return Object.fromEntries(
    keys.filter((key) => !isEqual(after[key], before[key])).map((key) => [key, after[key]]),
  ) as Partial<Values>;
}
