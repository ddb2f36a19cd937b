import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { FieldType } from '@/model/fields/FieldType';
import { DEFAULT_YES, DEFAULT_YES_NO_LIST } from './yesNoChoices';

/** A yes/no field has no stored choices: when it is converted to a select field, add "Yes" and "No". */
export function migrateChoices(
  fromType: FieldType,
  choices: readonly ChoiceModel[] | undefined,
): readonly ChoiceModel[] | undefined {
  return fromType === FieldType.yesnofield ? DEFAULT_YES_NO_LIST : choices;
}

/** Choices that become statuses. One of them always counts as complete; if none does yet, "Yes" or the last one. */
export function migrateToStatuses(
  fromType: FieldType,
  choices: readonly ChoiceModel[] | undefined,
): readonly ChoiceModel[] | undefined {
  const statuses = migrateChoices(fromType, choices) ?? [];
  if (statuses.length === 0) return undefined;
  if (statuses.some(({ is_complete: isComplete }) => isComplete)) return statuses;
  const last = statuses.includes(DEFAULT_YES) ? DEFAULT_YES : statuses.at(-1);
  return statuses.map((status) => (status === last ? { ...status, is_complete: true } : status));
}
