import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { AskingMap } from '@/stores/AskingMap';
import { getChoice } from './choices';

/**
 * The tag of that id. The platform does not list those that belong to a column of sub-items: only the column's settings
 * name them.
 */
export const findTag = <Tag extends { label: string }>(
  tags: AskingMap<Tag>,
  params: FieldParamsModel | undefined,
  id: string,
): { label: string } | undefined => tags.peek(id) ?? getChoice({ params }, id) ?? tags.get(id);
