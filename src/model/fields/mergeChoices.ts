import { mergeLists } from '@/utils/lists';
import type { ChoiceModel } from './ChoiceModel';

/** Applies what this member did to the choices to the stored list, where others may have changed some too. */
export function mergeChoices(
  opened: readonly ChoiceModel[],
  mine: readonly ChoiceModel[],
  stored: readonly ChoiceModel[],
): ChoiceModel[] {
  const merged = mergeLists(opened, mine, stored, ({ value }) => value);
  const orders = new Map(opened.map((choice) => [choice.value, choice.value_order]));
  const isMoved = mine.some(
    ({ value, value_order }) => orders.has(value) && orders.get(value) !== value_order,
  );
  return isMoved ? merged.map((choice, value_order) => ({ ...choice, value_order })) : merged;
}
