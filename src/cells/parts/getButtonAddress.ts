import { memberOf, plainText, textMember } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { URLType } from './Button';

/** The URL that a button field opens: from its settings, or the result of its formula for the record. */
export function getButtonAddress(params: FieldParamsModel | undefined, fieldValue: unknown): string {
  const action = memberOf(params?.button_actions_params, 'open_url');
  const isFormula = textMember(action, 'url_type') === URLType.FORMULA;
  return (isFormula ? plainText(fieldValue) : textMember(action, 'static_url')).trim();
}
