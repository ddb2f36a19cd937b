import { makeField } from '../applications/newApplication.ts';
import type { Application, Field } from '../data/types.ts';
import { idList } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { changeOfItems, columnsOf, type ValueChange } from './changeOfValues.ts';
import { forgetChoices } from './fieldInSettings.ts';
import { fieldsWhere } from './fieldsWhere.ts';
import { setValues } from './fieldValues.ts';
import { updateReaders } from './readingFields.ts';
import { fieldTypes } from './registry.ts';
import { storeFields } from './storeFields.ts';

/** Whether a field, or a column of it, links to a table. */
const linksTo = (field: Field, table: string): boolean =>
  field.params.linked_application === table || columnsOf(field).some((column) => linksTo(column, table));

/** The fields of other tables that link to this one. */
export const linksFromOthers = (actor: Actor, { id }: Application) =>
  fieldsWhere(actor, (field, table) => table.id !== id && linksTo(field, id));

function asText({ slug, label, params }: Field, values: unknown[] = []): Field {
  const longest = Math.max(0, ...values.map((value) => String(value ?? '').length));
  const isShort = longest <= Number(fieldTypes.textfield?.extra?.default_max_length);
  const { required, hidden, help_doc } = params;
  return makeField(slug, label, isShort ? 'textfield' : 'textareafield', { required, hidden, help_doc });
}

/** The field without its links to a table: it becomes a text, or its columns do. */
function withoutLinks(field: Field, table: string, values?: unknown[]): Field {
  if (!linksTo(field, table)) return field;
  const structure = columnsOf(field).map((column) => withoutLinks(column, table));
  return structure.length > 0 ? { ...field, params: { ...field.params, structure } } : asText(field, values);
}

/** Call this before a table is deleted: the fields that link to it become texts with the titles of its records. */
export function unlinkTable(actor: Actor, unlinked: Application) {
  const { data } = actor;
  const records = data.records.group(unlinked.id);
  const titles = new Map(records.map((record) => [record.id, record.deleted_date.date ? '' : record.title]));
  const titlesOf: ValueChange = (value) =>
    idList(value)
      .map((record) => titles.get(record))
      .filter(Boolean)
      .join(', ') || null;
  const changeFor = (field: Field) => (linksTo(field, unlinked.id) ? titlesOf : undefined);

  for (const { table, field } of linksFromOthers(actor, unlinked)) {
    const change = changeOfItems(field, changeFor) ?? titlesOf;
    const values = new Map(data.records.group(table.id).map((item) => [item.id, change(item[field.slug])]));
    storeFields(actor, table, [withoutLinks(field, unlinked.id, [...values.values()])]);
    setValues(actor, table, field.slug, (record) => values.get(record.id));
    forgetChoices(actor, { table, field }, new Set(titles.keys()));
    updateReaders(actor, table, field.slug);
  }
}
