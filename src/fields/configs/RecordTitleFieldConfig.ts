import { FieldType } from '@/model/fields/FieldType';
import { isEmpty } from '@/utils/isEmpty';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesOneText } from '../textComparisons';
import { TextFieldConfig } from './TextFieldConfig';

/** The record's title, which identifies it everywhere; it is set by the server. */
export const RecordTitleFieldConfig: FieldConfig = {
  name: FieldType.recordtitlefield,
  label: 'field-types.record-title.label',
  icon: '',
  params: { unique: true, required: false },
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: () => '',
  getValue: TextFieldConfig.getValue,
  sortValue: TextFieldConfig.sortValue,
  groupValue: TextFieldConfig.groupValue,
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesOneText(comparison, typeof value === 'string' ? value : '', wanted, isEmpty(value)),
  findValue: TextFieldConfig.findValue,
  // A string is the record's own title, which must not become part of itself; a list comes from a lookup.
  recordTitle: (field, value) => (Array.isArray(value) ? TextFieldConfig.recordTitle(field, value) : ''),
  recordTemplate: () => null,
};
