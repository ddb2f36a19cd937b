import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { FieldType } from '@/model/fields/FieldType';
import { DEFAULT_YES_NO_LIST } from './yesNoChoices';

/** A yes/no field has no stored choices: when it is converted to a select field, add "Yes" and "No". */
export function migrateChoices(
  fromType: FieldType,
  choices: readonly ChoiceModel[] | undefined,
): readonly ChoiceModel[] | undefined {
  return fromType === FieldType.yesnofield ? DEFAULT_YES_NO_LIST : choices;
}
