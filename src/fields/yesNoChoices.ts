import { i18n } from '@/i18n/i18n';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';

export function getAnswerFromBoolean(flag: unknown): string {
  return i18n.t(flag ? 'common.yes' : 'common.no');
}

// Getters, so that the labels are translated to the current language when they are read.
export const DEFAULT_YES: ChoiceModel = {
  get label() {
    return getAnswerFromBoolean(true);
  },
  value: 'yes',
  value_color: 'green',
  value_order: 1,
};

export const DEFAULT_NO: ChoiceModel = {
  get label() {
    return getAnswerFromBoolean(false);
  },
  value: 'no',
  value_color: 'red',
  value_order: 2,
};

export const DEFAULT_YES_NO_LIST: readonly ChoiceModel[] = [DEFAULT_YES, DEFAULT_NO];
