import { oncePerList } from './oncePerList';

interface Identified {
  id: string;
}

const indexes = oncePerList(
  (items: readonly Identified[]): ReadonlyMap<unknown, Identified> =>
    new Map(items.map((item) => [item.id, item])),
);

/** The items of a list by id, made once per list. For lists that are replaced when they change. */
export function indexById<T extends Identified>(items: readonly T[]): ReadonlyMap<unknown, T> {
  return indexes(items) as ReadonlyMap<unknown, T>;
}
