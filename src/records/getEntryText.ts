import { Config } from '@/fields/Config';
import { textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getStores } from '@/stores/getStores';
import { readChecklist } from '@/ui/checklist/ChecklistValue';
import { htmlToText } from '@/utils/htmlToText';
import { getItems } from './sub-items/subItemsValue';
import { getFormatTime, getTimeLogs } from './time-logs/timeLogs';

type GetTexts = (value: unknown, field: FieldModel, applicationId: string) => (string | null | undefined)[][];

/** What was typed into each entry or line, for types of which other texts have only a part. */
const entryTexts: Partial<Record<FieldType, GetTexts>> = {
  [FieldType.checklistfield]: (value) =>
    readChecklist(value).items.map(({ content }) => [htmlToText(content.html)]),
  [FieldType.kavrodocfield]: (value) =>
    textMember(value, 'html')
      .split(/<\/(?:p|li|h\d)>|<br ?\/?>/)
      .map((line) => [htmlToText(line)]),
  [FieldType.signaturefield]: (value) => [[textMember(value, 'text')]],
  [FieldType.timetrackingfield]: (value) => getTimeLogs(value).map((log) => [getFormatTime(log), log.note]),
  [FieldType.subitemsfield]: (value, { params: { structure = [] } }, applicationId) =>
    getItems(value).map((item) =>
      structure.map((column) => getEntryText(column, item[column.slug], applicationId)),
    ),
};

/** A value as the member has entered it, to be entered elsewhere. Each entry of a list has a line of its own. */
export function getEntryText(field: FieldModel, value: unknown, applicationId: string): string {
  const { field_type: type } = field;
  const entries = entryTexts[type]?.(value, field, applicationId);
  if (entries)
    return entries
      .map((texts) => texts.filter(Boolean).join(', '))
      .join('\n')
      .trim();
  const { getStringValue, getValue, recordTitle } = Config(type);
  const { isComparedWithNumber: isNumber, isDuration, isPlainText } = traitsOf(type);
  // Titles round numbers, and have no line breaks.
  const isTyped = isPlainText || (isNumber && !isDuration);
  const title = isTyped ? '' : recordTitle(field, value, getStores(), applicationId);
  return title || (getStringValue ?? getValue)(field, '', value, getStores(), applicationId);
}
