/*
 * Checks creating a map through `useSaveOrCreate`: what is sent for the new report, and that the
 * table's records are loaded again afterwards. The API calls are replaced by spies, while the
 * stores are the real ones.
 */
import { expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import { ReportService } from '@/api/ReportService';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useSaveOrCreate } from './useSaveOrCreate';

vi.mock('@/navigation/navigationRef');

test('a new map has the chosen location field, its folder, and also the records that the view before has filtered out', async () => {
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'app' });
  const create = vi
    .spyOn(ReportService, 'createReport')
    .mockImplementation((report) => Promise.resolve({ ...report, id: 'new' } as ReportModel));
  // The store starts with the first record only, as if a filter had held back the other; the
  // mocked request returns both.
  const records = ['shown', 'filtered out'].map((id) => ({ id, application_id: 'app' }));
  stores.solutionRecordsStore.setRecords('app', records.slice(0, 1));
  vi.spyOn(RecordService, 'fetchRecordsForReport').mockResolvedValue({ records, related_records: [] });
  const context = { solutionId: 's', applicationId: 'app', setReportId: () => undefined };
  const { save } = runHook(() => useSaveOrCreate({ createReportType: ReportView.map, folderId: 'folder' }), {
    context,
  });
  const locationByWindow = { selectedFieldSlug: 'home' };
  // The change is applied to the new report before it is sent, so the location field is part of
  // the creating request.
  await save((report) => ({ ...report, state: { ...report.state, locationByWindow } }));
  expect(create.mock.calls[0]?.[0]).toMatchObject({
    application: 'app',
    view_mode: ReportView.map,
    parent_folder: 'folder',
    state: { locationByWindow },
  });
  // The records may arrive after `save` has resolved, so the check repeats until both are stored.
  await vi.waitFor(() => expect(stores.solutionRecordsStore.getRecords('app')).toHaveLength(2));
});
