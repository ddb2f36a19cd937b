import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { TagModel } from '@/model/records/TagModel';
import type { AskingMap } from '@/stores/AskingMap';
import { getChoice } from './choices';

type Tag = Pick<TagModel, 'id' | 'label'>;

/**
 * The tag of that id. The platform does not list those that belong to a column of sub-items: only the column's settings
 * name them.
 *
 * @param others tags that a form or a lookup has loaded itself, and which may have been renamed since
 */
export function findTag(
  tags: AskingMap<Tag>,
  params: FieldParamsModel | undefined,
  id: string,
  others: readonly Tag[] = [],
): Pick<Tag, 'label'> | undefined {
  const known = tags.peek(id) ?? others.find((tag) => tag.id === id) ?? getChoice({ params }, id);
  return known ?? tags.get(id);
}
