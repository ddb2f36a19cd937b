import { quietly } from '@/api/api';
import { PhoneService } from '@/api/PhoneService';
import { getRegion } from '@/i18n/decimalSign';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { allowsSeveral, getSetting } from '@/model/fields/missingSettings';
import { defaultCountryCode, PhoneDisplayFormat, type PhoneEntry, PhoneTypes } from '@/model/fields/phones';
import { randomUUID } from '@/platform/randomUUID';
import { isEqual } from '@/utils/lists';
import { defaultDisplayFormatOptions, type DisplayFormatSample } from './phoneDisplayFormats';
import type { PhoneNumber, ReadPhone } from './phoneNumbers';
import { loadPhoneLibrary, usePhoneLibrary } from './usePhoneLibrary';

export interface PhoneError {
  /** The row's index. */
  index: number;
  message: string;
}

function getUserRegion(): string {
  // There can be a script before the country, as in "sr-Latn-RS", or a continent instead of it, as in "es-419".
  const [, ...parts] = getRegion().split('-');
  return parts.find((part) => /^[a-z]{2}$/i.test(part))?.toUpperCase() ?? defaultCountryCode;
}

function getEmptyPhoneNumber(country?: string, withoutId = false): PhoneEntry {
  return {
    ...(!withoutId && { id: randomUUID() }),
    phone_country: country || getUserRegion(),
    phone_number: '',
    phone_extension: '',
    phone_type: PhoneTypes.office,
    sys_root: '',
  };
}

/** The display formats, with one of the member's own phones or an example of the member's country. */
async function getDisplayFormatOptions(): Promise<DisplayFormatSample[]> {
  const flag = getUserRegion();
  // Without the member's phones, an example of the country serves.
  const phones = await PhoneService.getUserPhone(quietly).catch(() => []);
  const own = phones.find(({ phone_country }) => phone_country === flag);
  const value = own ? own.phone_number : (await loadPhoneLibrary()).getSampleNumber(flag);
  const typePhone = ((own ?? phones[0])?.phone_type ?? PhoneTypes.office) as PhoneTypes;
  return defaultDisplayFormatOptions.map(({ type, label }) => ({ type, label, value, typePhone, flag }));
}

function findPhoneErrors(
  phones: readonly PhoneEntry[],
  isValid: (phone: PhoneEntry) => boolean,
  requireNumber = false,
): PhoneError[] {
  return phones.flatMap((phone, index) => {
    if (requireNumber && !phone.phone_number) {
      return { index, message: i18n.t('validation-errors.phone-required') };
    }
    return isValid(phone) ? [] : { index, message: i18n.t('validation-errors.valid-phone') };
  });
}

export const isAmong = (phones: readonly PhoneEntry[], phone: PhoneEntry) =>
  phones.some((known) => isEqual(known, phone));

/**
 * Like `onValidatePhoneList`, but waits for the phone library instead of accepting any number without it.
 *
 * @param opened the numbers as they were stored: whoever changes another one need not correct them
 */
async function checkPhoneList(
  phones: readonly PhoneEntry[],
  opened: readonly PhoneEntry[] = [],
): Promise<PhoneError[]> {
  const isStored = (phone: PhoneEntry) => isAmong(opened, phone);
  try {
    const { isValidPhone } = await loadPhoneLibrary();
    return findPhoneErrors(phones, (phone) => isStored(phone) || isValidPhone(phone));
  } catch {
    // Offline, or the request failed: the next attempt loads it again.
    const message = i18n.t('validation-errors.phone-unchecked');
    return phones.flatMap((phone, index) => (isStored(phone) ? [] : { index, message }));
  }
}

/**
 * The numbers as they are stored: the input of a number that was pasted with other words may not have been left yet, or
 * the phone library was not there in time. Those of `opened` stay as they are.
 */
export async function readPhoneList(phones: readonly PhoneEntry[], opened: readonly PhoneEntry[]) {
  if (phones.every((phone) => isAmong(opened, phone))) return [...phones];
  const { readPhoneNumber } = await loadPhoneLibrary();
  return phones.map((phone) => {
    if (isAmong(opened, phone)) return phone;
    // Leave out the title of the former number. The platform writes a new one.
    const { sys_title: _, ...entered } = phone;
    return { ...entered, sys_root: '', ...readPhoneNumber(phone.phone_number, phone.phone_country) };
  });
}

/**
 * Formatting and settings for everything that shows or edits phone numbers. The phone library loads with the
 * first use; until then, numbers are shown as stored.
 */
export function usePhoneHook(field?: FieldModel) {
  const library = usePhoneLibrary();
  const format = field && getSetting('phonefield', field.params, 'display_format');

  return {
    getEmptyPhoneNumber,
    getDisplayFormatOptions,
    isShowAddButton: field !== undefined && allowsSeveral(field),
    shouldShowFlag:
      format === PhoneDisplayFormat.number_with_flag || format === PhoneDisplayFormat.number_flag_type,
    shouldShowType: format === PhoneDisplayFormat.number_flag_type,

    checkPhoneList,
    onValidatePhoneList: (phones: readonly PhoneEntry[], requireNumber = false) =>
      findPhoneErrors(
        phones,
        library?.isValidPhone ?? (({ phone_number }) => phone_number !== ''),
        requireNumber,
      ),

    getPhonePlaceholderNumber: (country?: string) => library?.getPhonePlaceholderNumber(country) ?? '',
    /** What to store for a typed or pasted text; a text that cannot be read stays as it is. */
    readTypedNumber: (typed: string, country: string): ReadPhone =>
      library?.readPhoneNumber(typed, country) ?? { phone_country: country, phone_number: typed },
    getTransformPhone: (phone: PhoneNumber) => library?.getTransformPhone(phone) ?? phone.phone_number,
  };
}
