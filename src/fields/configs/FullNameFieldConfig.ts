/*
 * Works with names stored in parts together with a ready-made whole name. Sorting, grouping and
 * filtering use the whole name from sys_root, while titles are put together from the parts by
 * getFullName according to the field's settings. Changing a part without sys_root therefore
 * changes the title but not the order or the filter result.
 */
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getChoice } from '../choices';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { joinTexts, memberOf, singleValue, textMember } from '../readValue';
import { matchesOneText } from '../textComparisons';

export interface FullNameValue {
  /** The value of one of the field's choices. */
  title: string;
  first_name: string;
  middle_name: string;
  last_name: string;
  /** The whole name as the platform writes it. */
  sys_root: string;
}

export const defaultFullName: FullNameValue = {
  title: '',
  first_name: '',
  middle_name: '',
  last_name: '',
  sys_root: '',
};

/**
 * First and last name are included whatever the settings, but title and middle name only when
 * display_fields lists them. With no display_fields, both are left out.
 */
export function getFullName(params: FieldParamsModel | undefined, value: unknown): string {
  const shows = (part: string) => params?.display_fields?.includes(part) ?? false;
  // The value stores a choice, so its label has to be looked up; an unknown choice adds no title.
  const title = shows('title') ? getChoice({ params }, memberOf(value, 'title'))?.label : '';
  const middleName = shows('middle_name') ? textMember(value, 'middle_name') : '';
  return [title ?? '', textMember(value, 'first_name'), middleName, textMember(value, 'last_name')]
    .join(' ')
    .trim();
}

function getWholeName(value: unknown): string {
  return textMember(singleValue(value), 'sys_root');
}

export const FullNameFieldConfig: FieldConfig = {
  name: FieldType.fullnamefield,
  label: 'field-types.full-name.field-config.label',
  icon: 'full-name',
  params: { max_length: 20 },
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('fullnamefield'),
  getValue: (_field, fallback, value) => textMember(singleValue(value), 'first_name') || fallback,
  sortValue: (_field, value) => getWholeName(value),
  groupValue: getWholeName,
  // An empty whole name is passed on as undefined, so that it reads as a missing value.
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesOneText(comparison, getWholeName(value) || undefined, wanted),
  findValue: (_field, fallback, value) => {
    const name = singleValue(value);
    const firstName = textMember(name, 'first_name');
    // The first name decides: without it the fallback is used, whatever the last name.
    return firstName ? `${firstName} ${textMember(name, 'last_name')}` : fallback;
  },
  recordTitle: (field, value) => joinTexts(value, (name) => getFullName(field.params, name)),
  // The shared default is copied, so that filling in a new record cannot alter it for the next
  // one. A default from the field's settings is handed over without a copy.
  recordTemplate: (field) => field.params?.default_value ?? { ...defaultFullName },
};
