import { useEffect, useState } from 'react';
import { createMatcher } from './search';

type SearchFilter<Item> = (collection: Item[], query: string) => Item[];

const SEARCH_DELAY = 100;

/** The items whose text, or whose property `key`, contains the query; or what a custom `filter` returns. */
function filterCollection<Item>(
  collection: Item[],
  query: string,
  key?: keyof Item,
  filter?: SearchFilter<Item>,
): Item[] {
  if (!query.trim()) return collection;
  if (filter) return filter(collection, query);
  const matches = createMatcher(query);
  return collection.filter((item) => matches(String(key === undefined ? item : item[key])));
}

/** Debounced search in a list: [results, query, setQuery, isEmpty]. */
export function useSearch<Item>(
  collection: Item[],
  initialQuery = '',
  key?: keyof Item,
  filter?: SearchFilter<Item>,
) {
  const [query, setQuery] = useState(initialQuery);
  const [results, setResults] = useState(() => filterCollection(collection, query, key, filter));

  useEffect(() => {
    const timer = setTimeout(() => {
      const found = filterCollection(collection, query, key, filter);
      // Keep the old array when the items are the same: a caller may pass a new collection at each render.
      setResults((shown) => (isSameList(shown, found) ? shown : found));
    }, SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [collection, query, key, filter]);

  return [results, query, setQuery, results.length === 0] as const;
}

function isSameList<Item>(a: Item[], b: Item[]): boolean {
  return a.length === b.length && a.every((item, index) => item === b[index]);
}
