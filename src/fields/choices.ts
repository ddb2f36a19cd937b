import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getValueField } from '@/model/fields/nestedFields';
import { isArray } from '@/utils/lists';
import { oncePerList } from './oncePerList';
import { asList, flatList, memberOf, plainText, textMember } from './readValue';

/** Others may store a choice such as 2027 as a number, in the field or in a record. */
const keyOf = (value: unknown) => (typeof value === 'number' ? String(value) : value);

/** If several choices have the same value, the first one wins. */
const choicesByValue = oncePerList((choices: readonly ChoiceModel[]) => {
  const index = new Map<unknown, ChoiceModel>();
  for (const choice of choices) {
    if (choice && !index.has(keyOf(choice.value))) index.set(keyOf(choice.value), choice);
  }
  return index;
});

/** The order of each choice: its place in the list if others have stored none, or the same one twice. */
const ordersByChoice = oncePerList((choices: readonly ChoiceModel[]) => {
  const stored = choices.map((choice) => Number(choice?.value_order ?? NaN));
  const isNumbered = stored.every(Number.isFinite) && new Set(stored).size === stored.length;
  return new Map(choices.map((choice, index) => [choice, isNumbered ? stored[index] : index]));
});

/** The choices in a value. A status is an object, and so is a full name with its title; select fields have texts. */
export const getChosen = (value: unknown): string[] =>
  asList(value)
    .map((entry) => textMember(entry, 'value') || textMember(entry, 'title') || plainText(entry))
    .filter(Boolean);

const { statusfield, singleselectfield, multipleselectfield } = FieldType;
export const typesWithChoices: readonly FieldType[] = [statusfield, singleselectfield, multipleselectfield];

/** The choices that a status or select field had, and has no more. */
export function getLostChoices(before: FieldModel, after: FieldModel): string[] {
  if (!typesWithChoices.includes(before.field_type) || before.field_type !== after.field_type) return [];
  const known = choicesByValue(after.params.choices ?? []);
  return (before.params.choices ?? []).map(({ value }) => value).filter((value) => !known.has(keyOf(value)));
}

/** A value without the entries that `isKept` refuses; a single one becomes null. */
export function keepChosen(value: unknown, isKept: (choice: string) => boolean): unknown {
  const isEntryKept = (entry: unknown) => getChosen(entry).every(isKept);
  if (isArray(value)) return value.every(isEntryKept) ? value : value.filter(isEntryKept);
  return isEntryKept(value) ? value : null;
}

/** The choices in a value as a field of this type stores them; undefined for none, except in a list. */
export function convertChoices(type: FieldType, value: unknown): unknown {
  const chosen = getChosen(value);
  if (type === multipleselectfield) return chosen;
  return type === statusfield ? chosen[0] && { value: chosen[0] } : chosen[0];
}

/**
 * The default value without choices that the field does not have, and in the form of its type, although others may have left
 * that of its former type. Otherwise the platform refuses each new record.
 */
export function defaultChoices({ field_type: type, params }: FieldModel): unknown {
  const { choices, default_value: value } = params;
  const known = choices ? keepChosen(value, (choice) => choicesByValue(choices).has(choice)) : value;
  const isStatus = type === statusfield && typeof memberOf(known, 'value') === 'string';
  return !known || isStatus ? known : (convertChoices(type, known) ?? null);
}

/**
 * A condition without the choices that its field no longer has: others may have removed them while it was edited. One that
 * has none left is out of force.
 */
export function withKnownChoices<Condition extends { value?: unknown }>(
  condition: Condition,
  field: FieldModel | undefined,
): Condition {
  // A lookup is compared with the choices of the field that it shows.
  const compared = field && getValueField(field);
  const { choices } = compared?.params ?? {};
  if (!compared || !choices || !typesWithChoices.includes(compared.field_type)) return condition;
  const value = keepChosen(condition.value, (choice) => choicesByValue(choices).has(choice));
  return value === condition.value ? condition : { ...condition, value };
}

export function getChoice(
  field: Partial<Pick<FieldModel, 'params'>> | undefined,
  value: unknown,
): ChoiceModel | undefined {
  const choices = field?.params?.choices;
  return Array.isArray(choices) ? choicesByValue(choices).get(keyOf(value)) : undefined;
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
    if (choice) return ordersByChoice(field.params.choices!).get(choice);
  }
  return undefined;
}
