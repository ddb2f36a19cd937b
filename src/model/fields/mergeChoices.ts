import { mergeLists } from '@/utils/lists';
import type { ChoiceModel } from './ChoiceModel';

/** Applies what this member did to the choices to the stored list, where others may have changed some too. */
export function mergeChoices(
  opened: readonly ChoiceModel[],
  mine: readonly ChoiceModel[],
  stored: readonly ChoiceModel[],
): ChoiceModel[] {
  const merged = mergeLists(opened, mine, stored, ({ value }) => value);
  const openedOrders = new Map(opened.map((choice) => [choice.value, choice.value_order]));
  const isMoved = mine.some(
    ({ value, value_order }) => openedOrders.has(value) && openedOrders.get(value) !== value_order,
  );
  // Two members who add a choice at the same time give both the same place.
  const orders = merged.flatMap(({ value_order }) => value_order ?? []);
  const isNumbered = !isMoved && new Set(orders).size === orders.length;
  return isNumbered ? merged : merged.map((choice, value_order) => ({ ...choice, value_order }));
}
