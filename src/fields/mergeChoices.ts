import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldType } from '@/model/fields/FieldType';
import { mergeLists } from '@/utils/lists';
import { Config } from './Config';

/** Applies what this member did to the choices to the stored list, where others may have changed some too. */
export function mergeChoices(
  type: FieldType,
  opened: readonly ChoiceModel[],
  mine: readonly ChoiceModel[],
  stored: readonly ChoiceModel[],
): readonly ChoiceModel[] {
  const merged = mergeLists(opened, mine, stored, ({ value }) => value);
  const openedOrders = new Map(opened.map((choice) => [choice.value, choice.value_order]));
  const isMoved = mine.some(
    ({ value, value_order }) => openedOrders.has(value) && openedOrders.get(value) !== value_order,
  );
  // Two members who add a choice at the same time give both the same place.
  const orders = merged.flatMap(({ value_order }) => value_order ?? []);
  const isNumbered = !isMoved && new Set(orders).size === orders.length;
  const choices = isNumbered ? merged : merged.map((choice, value_order) => ({ ...choice, value_order }));
  // When the last status that counts as complete is gone, another one takes its place.
  const hadComplete = stored.some((choice) => choice.is_complete);
  return (hadComplete && Config(type).migrateChoices?.(type, choices)) || choices;
}
