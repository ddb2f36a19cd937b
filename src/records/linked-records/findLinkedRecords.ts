/*
 * Builds a text filter for lists of linked records. The returned function normalizes the typed
 * text once, then keeps the records of which at least one text contains it. The texts of a record
 * are read at its first search and kept for the later ones, which then only compare strings.
 */
import { Config } from '@/fields/Config';
import { getFoundText } from '@/fields/getFoundText';
import { plainText, textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { getFieldValue } from '@/model/reports/filterFields';
import type { Stores } from '@/stores/stores';
import { toQuery, toSearchText } from '@/utils/search';

/** The tables that the workspace manages itself. */
const SystemSolutionType = { members: 'members', teams: 'teams' } as const;

type Search = (records: RecordModel[], text: string) => RecordModel[];

/** Searches the fields shown on the cards. The texts of each record are cached. */
export function createLinkedRecordSearch(
  fields: readonly FieldModel[],
  stores: Stores,
  relatedRecords: readonly RecordModel[],
): Search {
  // Keyed by the record object, not by its id: a record replaced by a new object is read again,
  // while one changed in place keeps its old texts.
  const texts = new WeakMap<RecordModel, string[]>();

  const readTexts = (record: RecordModel): string[] => {
    // Members and teams are searched by their names alone, whatever fields were passed.
    if (record.application_slug === SystemSolutionType.members)
      return [textMember(record.full_name, 'sys_root')];
    if (record.application_slug === SystemSolutionType.teams) return [plainText(record.name)];
    const { application_id: applicationId } = record;
    const structure = stores.applicationListStore.findApplication(applicationId)?.structure ?? [];
    return fields.map((field) => {
      const value = getFieldValue(field.slug, structure, record);
      const config = Config(field.field_type);
      return value ? getFoundText(config, field, value, stores, applicationId, relatedRecords) : '';
    });
  };

  const getTexts = (record: RecordModel): string[] => {
    let found = texts.get(record);
    if (!found) {
      // Normalized here once per record, so that the comparison below needs no further work on the
      // texts.
      found = readTexts(record).map((text) => toSearchText(plainText(text)));
      texts.set(record, found);
    }
    return found;
  };

  return (records, text) => {
    const wanted = toQuery(text);
    return records.filter((record) => getTexts(record).some((shown) => shown.includes(wanted)));
  };
}
