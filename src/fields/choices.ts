import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { oncePerList } from './oncePerList';
import { asList, flatList, plainText, textMember } from './readValue';

/** If several choices have the same value, the first one wins. */
export const choicesByValue = oncePerList((choices: readonly ChoiceModel[]) => {
  const index = new Map<unknown, ChoiceModel>();
  for (const choice of choices) if (choice && !index.has(choice.value)) index.set(choice.value, choice);
  return index;
});

/** The choices in a value. A status is an object, and so is a full name with its title; select fields have texts. */
export const getChosen = (value: unknown): string[] =>
  asList(value)
    .map((entry) => textMember(entry, 'value') || textMember(entry, 'title') || plainText(entry))
    .filter(Boolean);

export function getChoice(
  field: Partial<Pick<FieldModel, 'params'>> | undefined,
  value: unknown,
): ChoiceModel | undefined {
  const choices = field?.params?.choices;
  return Array.isArray(choices) ? choicesByValue(choices).get(value) : undefined;
}

/** The choice's label; an empty string when there is no such choice. */
export function getChoiceLabel(field: FieldModel | undefined, value: unknown): string {
  return getChoice(field, value)?.label ?? '';
}

/** The sort order of a value's first known choice; a lookup field uses the choices of its target field. */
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
