import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { FieldType } from '@/model/fields/FieldType';
import { DEFAULT_YES_NO_LIST } from './yesNoChoices';

/** A yes/no field has no choices to carry over into a select, so it brings "Yes" and "No". */
export function migrateChoices(
  fromType: FieldType,
  choices: readonly ChoiceModel[] | undefined,
): readonly ChoiceModel[] | undefined {
  return fromType === FieldType.yesnofield ? DEFAULT_YES_NO_LIST : choices;
}
