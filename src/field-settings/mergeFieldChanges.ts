import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { isEqual, mergeLists } from '@/utils/lists';
import type { FieldFormValues } from './generateField';

const byValue = ({ value }: ChoiceModel) => value;

/** Applies what this member did to the choices to the stored list, where others may have changed some too. */
export function mergeChoices(
  opened: readonly ChoiceModel[],
  mine: readonly ChoiceModel[],
  stored: readonly ChoiceModel[],
): ChoiceModel[] {
  const merged = mergeLists(opened, mine, stored, byValue);
  const orders = new Map(opened.map((choice) => [choice.value, choice.value_order]));
  const isMoved = mine.some(
    ({ value, value_order }) => orders.has(value) && orders.get(value) !== value_order,
  );
  return isMoved ? merged.map((choice, value_order) => ({ ...choice, value_order })) : merged;
}

/**
 * The settings to save: the stored field with what this member changed since the sheet opened. Undefined when that is
 * nothing.
 */
export function mergeFieldChanges(
  stored: FieldModel,
  opened: Partial<FieldFormValues>,
  mine: FieldFormValues,
): FieldFormValues | undefined {
  const changed = Object.keys(mine).filter((key) => !isEqual(opened[key] ?? null, mine[key] ?? null));
  if (changed.length === 0) return undefined;

  const current: FieldFormValues = { ...stored.params, label: stored.label };
  // The form also has values of settings that the field did not have: save what it showed.
  const merged = { ...mine, ...current, ...Object.fromEntries(changed.map((key) => [key, mine[key]])) };
  if (changed.includes('choices')) {
    merged.choices = mergeChoices(
      (opened.choices as ChoiceModel[] | undefined) ?? [],
      (mine.choices as ChoiceModel[] | undefined) ?? [],
      stored.params.choices ?? [],
    );
  }
  return merged;
}
