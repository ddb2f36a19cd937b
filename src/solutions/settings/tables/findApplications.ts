import { includeEquivalent } from '@/utils/includeEquivalent';

/** The tables whose name contains at least one of the words. */
export function findApplications<Item extends { name: string }>(items: Item[], query: string): Item[] {
  const words = query.trim().split(' ').filter(Boolean);
  return items.filter(({ name }) => words.some((word) => includeEquivalent(name, word)));
}
