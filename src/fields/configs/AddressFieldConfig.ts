/*
 * Configures how addresses are shown, sorted, grouped, filtered and merged. Display, sorting,
 * grouping and titles share the line that `getLine` takes from a value, while `shownValue` builds
 * its line from the parts of the address. A merge first decides whether both sides still mean the
 * same place, and only then combines single parts.
 */
import { AddressFieldKeys } from '@/model/fields/AddressFieldKeys';
import { FieldType } from '@/model/fields/FieldType';
import type { MergeProperty } from '@/utils/lists';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { isSamePlace } from '../isSamePlace';
import { mergeParts } from '../mergeValues';
import { joinTexts, lineOf, singleValue, textMember } from '../readValue';
import { matchesEitherText } from '../textComparisons';

export type AddressValue = Record<AddressFieldKeys, string>;

export const defaultAddress: AddressValue = {
  location_address: '',
  location_address2: '',
  location_city: '',
  location_state: '',
  location_zip: '',
  location_country: '',
  location_latitude: '',
  location_longitude: '',
  sys_root: '',
};

/**
 * The order here is the order in the line. Coordinates and `sys_root` are left out, so an address
 * with nothing but coordinates gives an empty line.
 */
const shownKeys = [
  AddressFieldKeys.location_address,
  AddressFieldKeys.location_address2,
  AddressFieldKeys.location_city,
  AddressFieldKeys.location_state,
  AddressFieldKeys.location_zip,
  AddressFieldKeys.location_country,
];

/** Formats an address as one line. */
export function getDisplayFieldValue(value: unknown): string {
  // Empty parts are dropped before joining: a street and a city alone give "1 Main St, Oslo",
  // without stray commas.
  return shownKeys
    .map((key) => textMember(value, key))
    .filter(Boolean)
    .join(', ');
}

function getLine(value: unknown): string {
  return lineOf(value, getDisplayFieldValue);
}

function getText(_field: unknown, fallback: string, value: unknown): string {
  return getLine(value) || fallback;
}

const keepTheirs: MergeProperty = (_name, _opened, _mine, theirs) => theirs;

export const AddressFieldConfig: FieldConfig = {
  name: FieldType.addressfield,
  label: 'field-types.address.label',
  icon: 'address',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: false,
  width: 220,
  getIconColor: iconColor('addressfield'),
  getValue: getText,
  // An address without text sorts as undefined, not as an empty string.
  sortValue: (_field, value) => getLine(value).toLowerCase() || undefined,
  groupValue: getLine,
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesEitherText(comparison, [getLine(value), getDisplayFieldValue(singleValue(value))], wanted),
  findValue: getText,
  shownValue: (_field, value) => getDisplayFieldValue(singleValue(value)),
  recordTitle: (_field, value) => joinTexts(value, getLine),
  mergeValue: (field, opened, mine, stored) => {
    // The lines of two places would make an address that does not exist.
    if (!mine || !isSamePlace(mine, opened)) return mine;
    // Whoever has entered another place in the meantime also knows its postal code.
    const mergeProperty = isSamePlace(stored, opened) ? undefined : keepTheirs;
    const merged = mergeParts(field, opened, mine, stored, mergeProperty);
    // The line is rebuilt from the merged parts, because that of either side may still name a part
    // which the merge has replaced.
    return { ...(merged as AddressValue), sys_root: getDisplayFieldValue(merged) };
  },
  // The empty address is copied, so that changes to a new record cannot reach the shared constant.
  // The initial setting '' is falsy and leads here too.
  recordTemplate: (field) => field.params?.default_value || { ...defaultAddress },
};
