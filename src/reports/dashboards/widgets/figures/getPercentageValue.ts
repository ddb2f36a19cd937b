import type { FieldType } from '@/model/fields/FieldType';
import { formatDateFieldsValues } from './formatFigure';

/** The bar is never more than full. */
const MAX_PERCENTAGE = 100;

/** The share of a goal that is reached, in percent. Of durations, the value is in seconds and the goal in hours. */
export function getPercentageValue(value: number, goal: number, fieldType?: FieldType): number {
  if (!(value > 0 && goal > 0)) return 0;
  return Math.min((formatDateFieldsValues(value, fieldType) / goal) * 100, MAX_PERCENTAGE);
}
