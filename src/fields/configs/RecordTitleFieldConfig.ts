import { FieldType } from '@/model/fields/FieldType';
import { isEmpty } from '@/utils/isEmpty';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesOneText } from '../textComparisons';
import { TextFieldConfig } from './TextFieldConfig';

/** The title that names a record everywhere; the platform fills it. */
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
  // A plain text is the title itself: a title must not be made of itself.
  recordTitle: (field, value) => (Array.isArray(value) ? TextFieldConfig.recordTitle(field, value) : ''),
  recordTemplate: () => null,
};
