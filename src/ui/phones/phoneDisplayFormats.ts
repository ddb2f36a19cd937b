import { i18n } from '@/i18n/i18n';
import { PhoneDisplayFormat, type PhoneTypes } from '@/model/fields/phones';

const settings = 'field-types.phone.settings';

export interface DisplayFormatOption {
  label: string;
  type: PhoneDisplayFormat;
}

/** A format with an example phone number. */
export interface DisplayFormatSample extends DisplayFormatOption {
  typePhone: PhoneTypes;
  value: string;
  flag: string;
}

const formats = [
  PhoneDisplayFormat.number_only,
  PhoneDisplayFormat.number_with_flag,
  PhoneDisplayFormat.number_flag_type,
];

// Translated on access, so that they follow the language.
export const defaultDisplayFormatOptions: readonly DisplayFormatOption[] = formats.map((type) => ({
  type,
  get label() {
    return i18n.t(`${settings}.${type}`);
  },
}));
