/*
 * Replaces only the request for changed records and lets the stores and the filter run for real,
 * so that the test covers the path from the ids to the records that the report lists.
 */
import { expect, test, vi } from 'vitest';
import { BulkService } from '@/api/BulkService';
import { FieldType } from '@/model/fields/FieldType';
import { defaultReport, type ReportState } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { addMatchingRecords } from './addMatchingRecords';

test('of the records that others have changed, a report gets only those that match its filter', async () => {
  const { applicationListStore, reportStore, solutionRecordsStore } = stores;
  const title = { slug: 'title', label: 'Title', field_type: FieldType.recordtitlefield, params: {} };
  applicationListStore.upsertApplication({ ...defaultApplication, id: 'app', structure: [title] });
  const new_filters = { operator: 'and', conditions: [{ field: 'title', comparison: 'is', value: 'match' }] };
  const state = { filterWindow: { new_filters } } as unknown as ReportState;
  reportStore.setCurrentReport({ ...defaultReport, id: 'report', application: 'app', state });
  const record = (id: string, text: string) => ({ id, application_id: 'app', title: text });
  // The report already lists this record, which shows at the end that new matches are added behind
  // the held ones and do not replace them.
  solutionRecordsStore.setRecords('app', [record('held', 'match')]);
  solutionRecordsStore.setRecordsForReport('report', [record('held', 'match')]);
  const answer = [record('a', 'match'), record('b', 'other')];
  vi.spyOn(BulkService, 'fetchLinkedRecordsWithoutParams').mockResolvedValue(answer);

  // Both ids are requested, but the title "other" fails the condition "is match", so "b" gets no
  // place in the report.
  await addMatchingRecords('report', ['a', 'b'], false);
  const shown = solutionRecordsStore.availableRecordsForReport('app', 'report');
  expect(shown.map(({ id }) => id)).toEqual(['held', 'a']);
});
