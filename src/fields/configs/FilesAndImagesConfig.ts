/*
 * Represents attached files by their names, which getNames reads from each file's metadata. Text,
 * sorting and grouping join those names with different separators, and the search text takes the
 * first one only. Filters look at names, at the file type, or merely at whether there are files.
 */
import { i18n } from '@/i18n/i18n';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { keyIn, mergeList } from '../mergeValues';
import { flatList, joinEntries, memberOf, textMember } from '../readValue';
import { matchesEmptiness } from '../textComparisons';

function getNames(value: unknown): string[] {
  return flatList(value).map((file) => textMember(memberOf(file, 'metadata'), 'filename'));
}

/**
 * Names that are all missing or blank can still leave the fallback in use, because the test is on
 * the joined text.
 */
function getText(_field: unknown, fallback: string, value: unknown): string {
  return getNames(value).join(', ') || fallback;
}

export const FilesAndImagesConfig: FieldConfig = {
  name: FieldType.filefield,
  label: 'field-types.file-and-images.label',
  icon: 'attachment',
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('filefield'),
  getValue: getText,
  getStringValue: getText,
  // Undefined, not empty text, is the sort key when there are no names.
  sortValue: (_field, value) => getNames(value).join(' ') || undefined,
  // Records without file names share one group, whose key is a translated label and so depends on
  // the language in use.
  groupValue: (value) => getNames(value).join(', ') || i18n.t('record-grouping.empty-group'),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const files = flatList(value);
    if (comparison === Comparisons.file_name_contains) {
      // One matching file is enough, for the name as well as for the type below.
      return getNames(files).some((name) => includeEquivalent(name, wanted));
    }
    if (comparison === Comparisons.file_type_is)
      return files.some((file) => memberOf(file, 'file_type') === wanted);
    // Any other comparison is answered from the presence of files alone, and the wanted value is
    // not used.
    return matchesEmptiness(comparison, files.length === 0);
  },
  findValue: (_field, fallback, value) => getNames(value)[0] || fallback,
  shownValue: (_field, value) => getNames(value).join(' '),
  recordTitle: (_field, value) => joinEntries(value, (files) => getNames(files).join(' ')),
  mergeValue: mergeList(keyIn('handle')),
  // Each call returns a new array, so new records do not share one list.
  recordTemplate: () => [],
};
