import { PhoneService } from '@/api/PhoneService';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import {
  defaultCountryCode,
  PhoneDisplayFormat,
  PhoneEntriesAllowed,
  type PhoneEntry,
  PhoneTypes,
} from '@/model/fields/phones';
import { randomUUID } from '@/platform/randomUUID';
import { getStores } from '@/stores/getStores';
import { defaultDisplayFormatOptions, type DisplayFormatSample } from './phoneDisplayFormats';
import type { PhoneNumber } from './phoneNumbers';
import { loadPhoneLibrary, usePhoneLibrary } from './usePhoneLibrary';

export interface PhoneError {
  /** The row's index. */
  index: number;
  message: string;
}

function getUserRegion(): string {
  const [, region] = getStores().userPreferencesStore.selectedLocale.value.split('-');
  return region?.toUpperCase() || defaultCountryCode;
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
  const phones = await PhoneService.getUserPhone();
  const own = phones.find(({ phone_country }) => phone_country === flag);
  const value = own ? own.phone_number : (await loadPhoneLibrary()).getSampleNumber(flag);
  const typePhone = ((own ?? phones[0])?.phone_type ?? PhoneTypes.office) as PhoneTypes;
  return defaultDisplayFormatOptions.map(({ type, label }) => ({ type, label, value, typePhone, flag }));
}

/**
 * Formatting and settings for everything that shows or edits phone numbers. The phone library loads with the
 * first use; until then, numbers are shown as stored.
 */
export function usePhoneHook(field?: FieldModel) {
  const library = usePhoneLibrary();
  const { entries_allowed: entriesAllowed, display_format: format } = field?.params ?? {};

  return {
    getEmptyPhoneNumber,
    getDisplayFormatOptions,
    isShowAddButton: entriesAllowed === PhoneEntriesAllowed.multiple,
    shouldShowFlag:
      format === PhoneDisplayFormat.number_with_flag || format === PhoneDisplayFormat.number_flag_type,
    shouldShowType: format === PhoneDisplayFormat.number_flag_type,

    onValidatePhoneList(phones: readonly PhoneEntry[], requireNumber = false): PhoneError[] {
      return phones.flatMap((phone, index) => {
        if (requireNumber && !phone.phone_number) {
          return { index, message: i18n.t('validation-errors.phone-required') };
        }
        const isValid = library ? library.isValidPhone(phone) : phone.phone_number !== '';
        return isValid ? [] : { index, message: i18n.t('validation-errors.valid-phone') };
      });
    },

    getPhonePlaceholderNumber: (country?: string) => library?.getPhonePlaceholderNumber(country) ?? '',
    getFormattedPhoneNumber: (text: string, country: string) =>
      library?.getFormattedPhoneNumber(text, country) ?? text,
    getTransformPhone: (phone: PhoneNumber) => library?.getTransformPhone(phone) ?? phone.phone_number,
  };
}
