/*
 * Checks the three parts of a new report that depend on what already exists: its label, its order
 * and its owner. Labels are compared with the reports passed in, while order and owner come from
 * the stores.
 */
import { beforeEach, expect, test } from 'vitest';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import { defaultReport } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { createReportTemplate } from './createReportTemplate';

// Folders, reports and the current member would otherwise carry over and change the next order or
// owner.
beforeEach(forgetWorkspace);

const labelled = (...labels: string[]) => labels.map((label) => ({ ...defaultReport, label }));

// The lowest free number is used, not the one after the highest: with the plain label, 1 and 3
// taken, the result is 2.
test.each([
  { taken: [], label: 'Grid View Report' },
  { taken: ['Grid View Report'], label: 'Grid View Report 1' },
  { taken: ['Grid View Report 1', 'Grid View Report', 'Grid View Report 3'], label: 'Grid View Report 2' },
])('beside $taken a new report is called "$label"', ({ taken, label }) => {
  expect(createReportTemplate('s1', 'a1', 'grid', labelled(...taken)).label).toBe(label);
});

test('a new report is the last one of its folder, whatever was deleted from it', () => {
  const folder = { id: 'f1', label: '', type: 'public', order: 3 } as const;
  stores.folderStore.setFolders([folder]);
  const inFolder = (id: string, order: number) => ({ ...defaultReport, id, order, parent_folder: 'f1' });
  // The order follows the last report, not the count: the only report in the folder has 7, so the
  // next gets 8. At the top level 4 is the last, which gives 5.
  stores.reportListStore.setReports([inFolder('r1', 7), { ...defaultReport, id: 'r2', order: 4 }]);
  const orderIn = (id?: string) =>
    createReportTemplate('s1', 'a1', 'grid', [], ReportView.grid, ['title'], id).order;
  expect([orderIn('f1'), orderIn()]).toEqual([8, 5]);
});

test('a private report belongs to its member, one in a folder to that folder', () => {
  stores.memberStore.setCurrentMemberId('me');
  const create = (folder?: string) =>
    createReportTemplate('s1', 'a1', 'grid', [], ReportView.grid, ['title'], folder);
  // The private folder is not stored as a parent; the member's id marks the report as private
  // instead.
  expect(create(PRIVATE_FOLDER_ID)).toMatchObject({ parent_folder: null, private_member: 'me' });
  expect(create('f1')).toMatchObject({ parent_folder: 'f1', private_member: undefined });
});
