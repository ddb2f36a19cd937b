import { Config } from '@/fields/Config';
import { FieldType } from '@/model/fields/FieldType';

const RATING_MARK = 27;

/** The width of a column; ratings with a long scale need more. */
export function defineWidth(type: FieldType, scale = 0): number {
  return type === FieldType.ratingfield && scale >= 6 ? scale * RATING_MARK : Config(type).width;
}
