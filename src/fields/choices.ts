import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { oncePerList } from './oncePerList';
import { flatList } from './readValue';

/** Of two choices with one value the first counts. */
export const choicesByValue = oncePerList((choices: readonly ChoiceModel[]) => {
  const index = new Map<unknown, ChoiceModel>();
  for (const choice of choices) if (choice && !index.has(choice.value)) index.set(choice.value, choice);
  return index;
});

export function getChoice(
  field: Partial<Pick<FieldModel, 'params'>> | undefined,
  value: unknown,
): ChoiceModel | undefined {
  const choices = field?.params?.choices;
  return Array.isArray(choices) ? choicesByValue(choices).get(value) : undefined;
}

/** The label of the choice, the empty text when the value names none. */
export function getChoiceLabel(field: FieldModel | undefined, value: unknown): string {
  return getChoice(field, value)?.label ?? '';
}

/** The place of the first known choice of a value among the choices; a lookup orders by its target's. */
export function getChoiceOrder(field: FieldModel, value: unknown): number {
  return findChoiceOrder(field.params?.target_field_structure ?? field, value) ?? -1;
}

export function findChoiceOrder(field: FieldModel, value: unknown): number | undefined {
  for (const item of flatList(value)) {
    const choice = getChoice(field, item);
    if (choice) return choice.value_order;
  }
  return undefined;
}
