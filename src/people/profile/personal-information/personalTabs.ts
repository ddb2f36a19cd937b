/*
 * Describes the personal form as data: which tabs there are, which fields each holds and with what
 * kind of control. The table itself contains no translated text, so it can be built once at module
 * load; `getFormItems` adds labels, placeholders and choices when a translation function is at
 * hand. The position of a tab matters to the form and the tab bar, which both address tabs by
 * index.
 */
import type { Translate } from '@/i18n/i18n';
import { allCountries } from '@/model/fields/allCountries';
import { departmentKeys } from '@/model/people/departments';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import type { FormControlItem, FormControlParams } from '@/ui/form-controls/FormControlItem';
import { FormFieldType } from '@/ui/form-controls/FormFieldType';

/**
 * The name has two uses: it identifies the form value and ends the translation keys of the label
 * and, by default, of the placeholder.
 */
type Field = readonly [name: PersonalInfoField, type: FormFieldType, params?: FormControlParams];

/**
 * `key` is part of the title's translation key. The form also searches `fields` to find the tab of
 * an invalid value, so a field has to be listed under the tab that shows it.
 */
export interface PersonalTab {
  key: string;
  fields: readonly Field[];
}

const { textfield, addressfield, selectedfield, datefield, tagfield, socialfield } = FormFieldType;

/** The social links as fields; the form has only the user names. */
export const socialTabFields = ['facebook', 'twitter', 'linkedin', 'instagram'] as const;

/** The tabs of the personal information with their fields. */
export const personalTabs: readonly PersonalTab[] = [
  {
    key: 'general-information',
    fields: [
      ['first_name', textfield, { required: true }],
      ['last_name', textfield, { required: true }],
      ['company_name', textfield, { required: true }],
      ['title', textfield, { required: true }],
      ['department', selectedfield],
      ['phones', FormFieldType.phonefield],
    ],
  },
  {
    key: 'office-location',
    fields: [
      ['location_address', addressfield],
      ['location_address2', textfield],
      ['location_city', addressfield],
      ['location_state', addressfield],
      ['location_zip', textfield],
      ['location_country', selectedfield],
      ['location_point', FormFieldType.mapfield],
    ],
  },
  {
    key: 'about-me',
    fields: [
      ['dob', datefield, { shortDate: true }],
      ['work_anniversary', datefield],
      ['about_me', textfield, { multiline: true }],
      ['hobbies', tagfield, { selectedLimit: 12 }],
      ['skills', tagfield, { selectedLimit: 12 }],
      ['certifications', tagfield, { selectedLimit: 12 }],
      ['biography', FormFieldType.filefield],
    ],
  },
  { key: 'social-links', fields: socialTabFields.map((name) => [name, socialfield]) },
];

export const getTabTitle = (key: string) => `personal-information.tabs.${key}.title`;

/**
 * Exceptions to the rule that a placeholder is named after its field: `hobbies` uses `add-hobby`,
 * while `first_name` uses `first_name`.
 */
const placeholders: Partial<Record<PersonalInfoField, string>> = {
  hobbies: 'add-hobby',
  skills: 'add-skill',
  certifications: 'add-certification',
};

/**
 * Supplies the options of the two fields picked from a list. It takes `t` because the department
 * names and both sheet titles are translated texts, which the static table cannot hold.
 */
function getChoices(name: PersonalInfoField, t: Translate): FormControlParams {
  if (name === PersonalInfoField.department) {
    return {
      selectedList: departmentKeys.map((key) => ({ name: t(key) })),
      selectedModalTitle: t('personal-information.header.choose-department'),
    };
  }
  // Other fields get an empty object, which adds nothing when it is spread into their parameters.
  if (name !== PersonalInfoField.location_country) return {};
  return {
    selectedList: allCountries,
    selectedModalTitle: t('personal-information.header.choose-country'),
  };
}

/** The controls of a tab, with their texts. */
export function getFormItems({ fields }: PersonalTab, t: Translate): FormControlItem[] {
  // Fields without parameters are fine here, as spreading `undefined` adds nothing. The choices
  // come last and would replace a parameter of the same name.
  return fields.map(([name, type, params]) => ({
    name,
    type,
    label: t(`personal-information.labels.${name}`),
    placeholder: t(`personal-information.placeholders.${placeholders[name] ?? name}`),
    isEditInformation: true,
    params: { ...params, ...getChoices(name, t) },
  }));
}
