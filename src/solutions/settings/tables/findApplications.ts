import { createMatcher } from '@/utils/search';

/** The tables whose name contains at least one of the words. */
export function findApplications<Item extends { name: string }>(items: Item[], query: string): Item[] {
  const words = query
    .split(/\s/)
    .filter(Boolean)
    .map((word) => createMatcher(word));
  return items.filter(({ name }) => words.some((matches) => matches(name)));
}
