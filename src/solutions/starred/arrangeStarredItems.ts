import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { sortBy } from '@/utils/sortBy';

/** Filters the items by label: first the pinned ones in their order, then the others sorted by label. */
export function arrangeStarredItems(items: StarredItemModel[], query: string) {
  const wanted = query.toUpperCase();
  const matching = items.filter((item) => item.label.toUpperCase().includes(wanted));
  return {
    pinned: matching.filter((item) => item.isPinned),
    others: sortBy(
      matching.filter((item) => !item.isPinned),
      (item) => item.label.toLowerCase(),
    ),
  };
}
