import type { TagModel } from '@/model/records/TagModel';

/**
 * The tags of a solution, or the shared ones, by name. Of several with the same name, those that the record has are
 * offered, or else the first.
 */
export function getOfferedTags(tags: readonly TagModel[], solution: string, chosen: readonly string[]) {
  const own = tags.filter((tag) => tag.solution === solution);
  const names = new Set(own.filter(({ id }) => chosen.includes(id)).map(({ label }) => label));
  const isFirst = ({ label }: TagModel) => !names.has(label) && Boolean(names.add(label));
  return own
    .filter((tag) => chosen.includes(tag.id) || isFirst(tag))
    .sort((a, b) => a.label.toLowerCase().localeCompare(b.label.toLowerCase()));
}
