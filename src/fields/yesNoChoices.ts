import { i18n } from '@/i18n/i18n';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { singleValue } from './readValue';

const noTexts = ['', 'false', 'no', '0'];

/** Whether a value means "yes". Formulas and other clients may also give a number or a text. */
export function isYes(value: unknown): boolean {
  const answer = singleValue(value);
  return typeof answer === 'string' ? !noTexts.includes(answer.toLowerCase()) : Boolean(answer);
}

export function getAnswerFromBoolean(flag: unknown): string {
  return i18n.t(isYes(flag) ? 'common.yes' : 'common.no');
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
