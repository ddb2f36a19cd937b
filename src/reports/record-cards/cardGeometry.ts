import type { FieldModel } from '@/model/fields/FieldModel';
import { TITLE_SLUG } from '../grid/gridGeometry';

/** The heights of a card's parts at the normal text size: multiply them by `useFontScale()`. */
export const TITLE_HEIGHT = 22;
export const FIELD_HEIGHT = 46;
export const FIELD_GAP = 20;
const PADDING_TOP = 10;
const PADDING_BOTTOM = 8;

export const cardPadding = { paddingTop: PADDING_TOP, paddingBottom: PADDING_BOTTOM, paddingHorizontal: 12 };

/**
 * The height of a card without its cover. All cards of a report have the same height, so that lists know the position
 * of each card without rendering it; longer values are clipped.
 */
export function getFieldsHeight(fields: readonly FieldModel[], fontScale: number): number {
  const heights = fields.map(({ slug }) => (slug === TITLE_SLUG ? TITLE_HEIGHT : FIELD_HEIGHT));
  const gaps = Math.max(0, fields.length - 1) * FIELD_GAP;
  const height = heights.reduce((sum, each) => sum + each, gaps);
  return Math.max(height, TITLE_HEIGHT) * fontScale + PADDING_TOP + PADDING_BOTTOM;
}
