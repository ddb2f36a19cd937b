import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { sortBy } from '@/utils/sortBy';

/** The items whose label contains the query: the pinned ones as they stand, the others by label. */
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
