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
    const { slug, params } = field;
    const change = changeOfItems(field, changeFor) ?? titlesOf;
    const values = new Map(data.records.group(table.id).map((item) => [item.id, change(item[slug])]));
    const structure = columnsOf(field).map((column) =>
      linksTo(column, unlinked.id) ? asText(column) : column,
    );
    const changed =
      structure.length > 0
        ? { ...field, params: { ...params, structure } }
        : asText(field, [...values.values()]);
    storeFields(actor, table, [changed]);
    setValues(actor, table, slug, (record) => values.get(record.id));
    forgetChoices(actor, { table, field }, new Set(titles.keys()));
    updateReaders(actor, table, slug);
  }
}
