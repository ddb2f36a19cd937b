import { expect, test } from '../fixtures.ts';
import { gridRows, openTable, workOn } from './helpers.ts';

test('a record is overdue as soon as its time has passed', async ({ page, platform, signIn }) => {
  await page.clock.install();
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await workOn(platform.url, 'Tasks');
  const new_filters = {
    operator: 'and',
    conditions: [{ field: 'due_date', comparison: 'is_not_overdue', value: null }],
  };
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  await colleague.changeReport(report, { state: { filterWindow: { opened: false, new_filters } } });
  const soon = new Date(Math.ceil(Date.now() / 60_000 + 1) * 60_000).toISOString();
  const due_date = { from_date: null, to_date: { date: soon, include_time: true } };
  await colleague.addRecord({ title: 'Aaa due soon', due_date });
  const row = gridRows(page).filter({ hasText: 'Aaa due soon' });
  await expect(row).toHaveCount(1);
  await page.clock.fastForward('03:00');
  await expect(row).toHaveCount(0);
});

test('a calculated 0 is shown, and groups by the due date of another table have their own titles', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const colleague = await workOn(platform.url, 'Projects', 'priya.raman');
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  await colleague.changeRecord('Annual report', { margin: '0' });
  await colleague.changeReport(report, { state: { fieldsWindow: { visibleFields: ['title', 'profit'] } } });
  const row = gridRows(page).filter({ hasText: 'Annual report' }).first();
  await expect(row.getByRole('cell')).toHaveText(['$0']);

  const slug = 's123456789';
  const target = { slug: 'due_date', label: 'Due', field_type: 'duedatefield', params: {} };
  const params = {
    linked_field: 'tasks',
    field_selection: 'due_date',
    target_field_structure: target,
    valid: true,
  };
  await colleague.addField({ slug, label: 'Due dates', field_type: 'lookupfield', params });
  await colleague.groupReport(report, slug, 'desc');
  await expect(page.getByTestId('grid-group').first()).toContainText('Overdue');
});
