/*
 * Tests values that change with time or with other records: overdue dates, day counts, calculated
 * amounts and group titles. The tests about time install Playwright's clock before signing in, so
 * that the app's timers run on it, and then jump ahead with fastForward. Only the page's time
 * moves: Date.now() in the test keeps real time, so due dates are computed from that. A colleague
 * from workOn sets up the report and its records, and the page has to follow.
 */
import { expect, test } from '../fixtures.ts';
import { gridRows, openTable, workOn } from './helpers.ts';

test('a record is overdue as soon as its time has passed', async ({ page, platform, signIn }) => {
  await page.clock.install();
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await workOn(platform.url, 'Tasks');
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  const fields = [{ field: 'due_date', field_type: 'duedatefield', comparison: 'is_overdue', value: null }];
  // Sorted by title, records named 'Aaa ...' come to the top, where their rows are rendered
  // without scrolling.
  const sortWindow = { sort: [{ field: 'title', direction: 'asc' }] };
  const spotlights = [{ type: 'record', color: '#FF0000', filter: { operator: 'and', fields } }];
  await colleague.changeReport(report, { state: { spotlightWindow: { spotlights }, sortWindow } });
  const addDueIn = async (minutes: number, title: string) => {
    // Rounds up to a whole minute. At 12:00:20 with minutes = 1, the sum ends at 1.33 minutes past
    // 12:00 and becomes 12:02:00, so the due time lies at least one and less than two minutes
    // ahead.
    const date = new Date(Math.ceil(Date.now() / 60_000 + minutes) * 60_000).toISOString();
    await colleague.addRecord({
      title,
      due_date: { from_date: null, to_date: { date, include_time: true } },
    });
    return gridRows(page).filter({ hasText: title });
  };
  const tint = '[data-testid^="grid-record-#"]';
  const highlighted = await addDueIn(1, 'Aaa due soon');
  await expect(highlighted).toHaveCount(1);
  await expect(highlighted.locator(tint)).toHaveCount(0);
  // Minutes and seconds: three minutes, which is past the latest due time of just under two
  // minutes.
  await page.clock.fastForward('03:00');
  await expect(highlighted.locator(tint)).toHaveCount(1);

  const new_filters = {
    operator: 'and',
    conditions: [{ field: 'due_date', comparison: 'is_not_overdue', value: null }],
  };
  await colleague.changeReport(report, { state: { filterWindow: { opened: false, new_filters } } });
  // The page's clock is already three minutes ahead, so a record due in five to six real minutes
  // is still two to three minutes away for the page. It must show first, and the next jump of five
  // minutes makes it overdue.
  const filtered = await addDueIn(5, 'Aaa due later');
  await expect(filtered).toHaveCount(1);
  await page.clock.fastForward('05:00');
  await expect(filtered).toHaveCount(0);
});

test('a view of what is overdue asks every few minutes what has become so', async ({
  page,
  platform,
  signIn,
}) => {
  const tasks = await workOn(platform.url, 'Tasks');
  const conditions = [{ field: 'due_date', comparison: 'is_overdue', value: null }];
  const new_filters = { operator: 'and', conditions };
  // The platform sends only what is overdue already.
  await tasks.changeReport('All Tasks', { state: { filterWindow: { new_filters } } });
  await page.clock.install();
  await signIn(page);
  await openTable(page, 'Tasks');
  await expect(gridRows(page).first()).toBeVisible();
  // The first loading has to be over, or its own request would satisfy the wait below.
  await page.waitForLoadState('networkidle');

  const renewed = page.waitForRequest(/records-for-report/);
  await page.clock.fastForward('03:01');
  await renewed;
});

test('a table that stays open counts the days of due dates on, and loads what its filter has on the next day', async ({
  page,
  platform,
  signIn,
}) => {
  await page.clock.install();
  await signIn(page);
  await openTable(page, 'Tasks');
  const colleague = await workOn(platform.url, 'Tasks');
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  await colleague.changeReport(report, {
    state: {
      fieldsWindow: { visibleFields: ['title', 'due_date'] },
      sortWindow: { sort: [{ field: 'title', direction: 'asc' }] },
      filterWindow: {
        new_filters: {
          operator: 'and',
          conditions: [{ field: 'due_date', comparison: 'is_overdue', value: null }],
        },
      },
    },
  });
  // Five days back in milliseconds: 5 × 24 × 60 × 60,000 = 432,000,000. The cell starts with 5,
  // and with 6 once the page's clock is a day further.
  const date = new Date(Date.now() - 5 * 24 * 60 * 60_000).toISOString();
  await colleague.addRecord({
    title: 'Aaa late',
    due_date: { from_date: null, to_date: { date, include_time: true } },
  });
  const row = gridRows(page).filter({ hasText: 'Aaa late' });
  // The due date is the last of the visible fields, hence the last cell.
  await expect(row.getByRole('cell').last()).toContainText(/^5/);
  // Registered before the jump, because the request may go out while the clock is being moved.
  const loaded = page.waitForRequest(/records-for-report/);
  await page.clock.fastForward('24:00:00');
  await expect(row.getByRole('cell').last()).toContainText(/^6/);
  await loaded;
  // The platform's day may begin some seconds later.
  const loadedAgain = page.waitForRequest(/records-for-report/);
  // Two and a half minutes more. The second wait was registered only after the first request had
  // been seen, so a further request is needed to satisfy it.
  await page.clock.fastForward('02:30');
  await loadedAgain;
});

test('a calculated 0 is shown, and groups by the due date of another table have their own titles', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const colleague = await workOn(platform.url, 'Projects');
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  await colleague.changeRecord('Annual report', { margin: '0' });
  await colleague.changeReport(report, { state: { fieldsWindow: { visibleFields: ['title', 'profit'] } } });
  const row = gridRows(page).filter({ hasText: 'Annual report' }).first();
  // An array demands exactly this list of cells, so profit must be the row's only element with the
  // cell role, and its 0 must not be left blank.
  await expect(row.getByRole('cell')).toHaveText(['$0']);

  const slug = 's123456789';
  const target = { slug: 'due_date', label: 'Due', field_type: 'duedatefield', params: {} };
  const params = {
    linked_field: 'tasks',
    field_selection: 'due_date',
    target_field_structure: target,
    valid: true,
  };
  // The slug is chosen here rather than read back, so that groupReport can name the new field. The
  // field looks up due_date through the linked tasks.
  await colleague.addField({ slug, label: 'Due dates', field_type: 'lookupfield', params });
  await colleague.groupReport(report, slug, 'desc');
  await expect(page.getByTestId('grid-group').first()).toContainText('Overdue');
});

test('groups follow their records: the day of creation, and a client that a colleague deletes', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  // Promise.all keeps the order of the names, so the first result belongs to Projects and the
  // second to Clients.
  const [projects, clients] = await Promise.all(
    ['Projects', 'Clients'].map((table) => workOn(platform.url, table)),
  );
  const report = (await page.getByTestId('grid-report-dropdown').textContent())!;
  const groups = page.getByTestId('grid-group');
  await projects!.groupReport(report, 'first_created', 'desc');
  // The whole title has to be a date: a three-letter month, the day, a comma and a four-digit
  // year.
  await expect(groups.first()).toHaveText(/^[A-Z][a-z]{2} \d{1,2}, \d{4}$/);

  await projects!.groupReport(report, 'client');
  await expect(groups.first()).toContainText('Atlas');
  // The group's text is used as the title of the record to delete, so it has to be the client's
  // name and nothing else. The projects left without a client then move to '(Empty)'.
  const client = (await groups.first().textContent())!;
  await clients!.deleteRecord(client);
  await expect(groups.first()).toHaveText('(Empty)');
  await expect(groups.filter({ hasText: client })).toHaveCount(0);
});
