import type { TagModel } from '@/model/records/TagModel';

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
 * those that the record has are offered, or else the first.
 */
export function getOfferedTags(
  tags: readonly TagModel[],
  { solution, chosen, listed = [] }: Offer,
): TagModel[] {
  const known = new Set([...chosen, ...listed]);
  const own = tags.filter((tag) => tag.solution === solution || known.has(tag.id));
  const names = new Set(own.filter(({ id }) => chosen.includes(id)).map(({ label }) => label));
  const isFirst = ({ label }: TagModel) => !names.has(label) && Boolean(names.add(label));
  return own
    .filter((tag) => chosen.includes(tag.id) || isFirst(tag))
    .sort((a, b) => a.label.toLowerCase().localeCompare(b.label.toLowerCase()));
}
