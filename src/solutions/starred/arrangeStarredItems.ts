import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';

/** Filters the items by label: first the pinned ones in their order, then the others sorted by label. */
export function arrangeStarredItems(items: StarredItemModel[], query: string) {
  const matches = createMatcher(query);
  const matching = items.filter((item) => matches(item.label));
  return {
    pinned: matching.filter((item) => item.isPinned),
    others: sortBy(
      matching.filter((item) => !item.isPinned),
      (item) => item.label.toLowerCase(),
    ),
  };
}
