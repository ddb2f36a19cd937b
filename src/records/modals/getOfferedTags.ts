import type { TagModel } from '@/model/records/TagModel';
import { sortBy } from '@/utils/sortBy';

interface Offer {
  /** The solution of private tags; an empty string for shared ones. */
  solution: string;
  /** The ids of the record's tags. */
  chosen: readonly string[];
  /** The ids of the tags in the field's own settings. */
  listed?: readonly string[];
}

/**
 * The tags of a solution, or the shared ones, by name. What the record has and what the field itself lists is offered
 * wherever it belongs to: the table may have been moved, or the field been made private. Of several with the same name,
 * those that the record has are offered, or else the field's own: filters and default values use that one.
 */
export function getOfferedTags(
  tags: readonly TagModel[],
  { solution, chosen, listed = [] }: Offer,
): TagModel[] {
  const getRank = ({ id }: TagModel) => (chosen.includes(id) ? 0 : listed.includes(id) ? 1 : 2);
  const own = tags.filter((tag) => tag.solution === solution || getRank(tag) < 2);
  const names = new Set<string>();
  const isFirst = ({ label }: TagModel) => !names.has(label) && Boolean(names.add(label));
  return sortBy(own, getRank)
    .filter((tag) => isFirst(tag) || chosen.includes(tag.id))
    .sort((a, b) => a.label.toLowerCase().localeCompare(b.label.toLowerCase()));
}
