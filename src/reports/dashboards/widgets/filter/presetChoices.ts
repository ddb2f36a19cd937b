import { DEFAULT_NO, DEFAULT_YES } from '@/fields/yesNoChoices';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { isArrayOfStrings } from '@/utils/lists';
import type { FilterPreset } from './FilterFieldProps';

/** The choices that a tile offers: those that its preset allows, in the preset's order. */
export function generateChoices(
  choices: readonly ChoiceModel[],
  { allowed_selections: allowed, sort_direction: direction }: FilterPreset,
): ChoiceModel[] {
  if (!isArrayOfStrings(allowed)) return [];
  const offered = choices.filter(({ value }) => allowed.includes(value));
  if (direction !== 'asc' && direction !== 'desc') return offered;
  const sign = direction === 'asc' ? 1 : -1;
  return offered.sort((a, b) => {
    if (!a.label || !b.label) return Number(!a.label) - Number(!b.label);
    return a.label === b.label ? 0 : a.label < b.label ? -sign : sign;
  });
}

/** The values of the choices that a preset's default, or the value of a condition, stands for. */
export function getSelectedValues(value: unknown): string[] {
  if (typeof value === 'boolean') return [(value ? DEFAULT_YES : DEFAULT_NO).value];
  if (typeof value === 'string') return [value];
  return isArrayOfStrings(value) ? value : [];
}
