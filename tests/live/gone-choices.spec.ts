/*
 * Drives the page as one member while a colleague changes the same data through requests, and
 * checks what an open dialog, sheet or form does when its choice disappears. The first four tests
 * sign the colleague in, look up ids and layouts, and bring the page to a state in which something
 * is chosen or open. Only then is it taken away, because the later checks mean little unless the
 * choice was valid before. The last test has no colleague and follows the browser history between
 * a calendar and a record.
 */
import type { Page } from '@playwright/test';
import { fieldSheet } from '../fields/helpers';
import { expect, test } from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';
import { openReportList } from '../reports/helpers';
import { colleagueAt } from './helpers';

// What a member has chosen or opened, and a colleague takes away before it is confirmed.

const alert = (page: Page) => page.getByRole('alertdialog');
/**
 * Playwright refuses to click when a locator matches several elements, so this works only while
 * the dialog has exactly one button.
 */
const closeAlert = (page: Page) => alert(page).getByRole('button').click();

test('a table is not moved to a solution that a colleague has deleted', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  // The id is looked up while the solution is still listed, since the lookup by name throws when
  // nothing matches.
  const { id } = await colleague.solution('Office & Hiring');
  await signIn(page);
  await openTable(page, 'Tasks');
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('edit-application-Tasks').click();
  await page.getByTestId('move-application').click();
  const sheet = page.getByTestId('move-application-modal');
  const done = sheet.getByRole('button', { name: 'Done' });
  await sheet.getByText('Office & Hiring').click();
  // Shows that the choice was accepted, so that the disabled button below is an effect of the
  // deletion and not the starting state.
  await expect(done).toBeEnabled();
  await colleague.send('POST', `solutions/${id}/mark_as_deleted/`);
  await expect(alert(page)).toContainText('Office & Hiring is no longer available');
  await closeAlert(page);
  await expect(done).toBeDisabled();
  await expect(sheet.getByText('Office & Hiring')).toHaveCount(0);
});

test('a new field is not saved with a link or a table that a colleague has deleted', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const { id } = await colleague.table('Projects');
  await signIn(page);
  await openTable(page, 'Projects');
  const { sheet, save, name } = fieldSheet(page);
  // Leaves the sheet open on a new field. The type is part of the test ID, so 'Count' clicks the
  // last field-previewCount.
  const startField = async (type: string) => {
    await page.getByTestId('grid-new-record-icon').click();
    await page.getByTestId(`field-preview${type}`).last().click();
    await sheet.waitFor();
  };
  await startField('Linked Record');
  await page.getByTestId('link-application').click();
  await page.getByRole('radio', { name: 'Campaigns' }).click();
  await expect(save).toBeEnabled();
  const { id: marketing } = await colleague.solution('Marketing & Events');
  // The request names only the solution, yet the sheet has to report Campaigns, the chosen table
  // inside it.
  await colleague.send('POST', `solutions/${marketing}/mark_as_deleted/`);
  await expect(sheet.getByText('Campaigns is no longer available')).toBeVisible();
  await expect(save).toBeDisabled();
  // Nobody is told what happens to a table of another solution.
  await page.getByTestId('link-application').click();
  await page.getByRole('radio', { name: 'Candidates' }).click();
  const { id: candidates } = await colleague.table('Candidates');
  await colleague.send('DELETE', `applications/${candidates}/`);
  // The page learns of this deletion from the attempt to save, so the message is expected after
  // the click and not before it.
  await save.click();
  await expect(sheet.getByText('Candidates is no longer available')).toBeVisible();
  await page.getByTestId('link-application').click();
  // The same sheet has now lost two choices and must still accept a third table and save.
  await page.getByRole('radio', { name: 'Tasks' }).click();
  await expect(save).toBeEnabled();
  await name('Steps');
  await save.click();
  await expect(sheet).toBeHidden();

  await startField('Count');
  // Save is enabled without a click on a link, so the count starts with one chosen. The message
  // below shows that it is Client.
  await expect(save).toBeEnabled();
  await colleague.send('POST', `applications/${id}/delete_field/`, { slug: 'client' });
  await expect(sheet.getByText('Client is no longer available')).toBeVisible();
  await expect(save).toBeDisabled();
});

test('a first time log stays open while a colleague hides its field', async ({ page, platform, signIn }) => {
  const colleague = await colleagueAt(platform.url);
  const { id, layout } = await findTable(platform.url, 'Tasks');
  // The first row, because the view is sorted by date.
  const due_date = { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } };
  await colleague.send('POST', `applications/${id}/records/`, { title: 'Fresh task', due_date });
  // Takes a complete layout, so a change is spread over the one read at the start, and that
  // untouched object later restores the table.
  const arrange = (structure_layout: object) =>
    colleague.send('PATCH', `applications/${id}/`, { structure_layout });
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord('Fresh task');
  await form.field('Time Spent').click();
  await page.getByTestId('duration-input').fill('1h 30m');
  await page.getByTestId('time-log-note').fill('With the client');
  await arrange({ ...layout, hidden_fields: ['time_spent'] });
  // The field has to be gone from the form before the note is checked; otherwise the check could
  // pass before the change arrived.
  await expect(form.field('Time Spent')).toHaveCount(0);
  await expect(page.getByTestId('time-log-note')).toHaveValue('With the client');
  await page.getByTestId('save-time-log').click();
  // The log was saved while its field was hidden. The original layout has to return before the
  // saved time can be seen in the form.
  await arrange(layout);
  await expect(form.fields.getByText('1h 30m')).toBeVisible();
});

test('a closed section opens for a missing entry, and its menu says when a colleague deletes it', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const clients = await colleague.table('Clients');
  await colleague.send('POST', `applications/${clients.id}/add_field_at/`, {
    field: { slug: 'server', label: 'Server', field_type: 'ipaddressfield', params: { required: true } },
    field_position: { position: 'below', origin_slug: 'email' },
  });
  // Read after Server was added, because arrange sends this copy back and an earlier one would not
  // take the new field into account.
  const { id, layout } = await findTable(platform.url, 'Clients');
  const { fifty_fifty: pairs } = layout;
  const [contact, ...others] = pairs.sections;
  const arrange = (fifty_fifty: object) =>
    colleague.send('PATCH', `applications/${id}/`, { structure_layout: { ...layout, fifty_fifty } });
  // Only the first section is closed; the others keep their state and order. Server was placed
  // below the email field, which is expected in this section.
  await arrange({ ...pairs, sections: [{ ...contact, collapsed: true }, ...others] });
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Lumen Bikes');
  // Visible although its section is collapsed: the field is required and the record has no value
  // for it.
  await expect(form.field('Server')).toBeVisible();

  const section = form.fields.getByTestId(`section-${contact!.slug}`);
  await section.getByRole('button', { name: 'More options' }).click();
  await page.getByTestId('change-name-input').waitFor();
  // Each row starts with the slug of its section. With rows for a and b and a deleted section a,
  // only those of b remain, so no row refers to a section that is gone.
  const rows = pairs.rows.filter(([slug]) => slug !== contact!.slug);
  await arrange({ ...pairs, rows, sections: others });
  await expect(alert(page)).toContainText(`${contact!.title} is no longer available`);
  await closeAlert(page);
  await expect(page.getByTestId('change-name-input')).toHaveCount(0);
});

test('a record that was opened from the list of a calendar leaves the address of the calendar', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  await openReportList(page);
  await page.getByText('Planning').click();
  await page.getByText('Project Calendar').click();
  await expect(page).toHaveURL(/\/calendar/i);
  // Taken after the check above has waited for the calendar, since page.url() returns the current
  // address without waiting.
  const address = page.url();
  await page.getByTestId('header-report-listing').click();
  await page.getByTestId('calendar-record').first().click();
  await recordForm(page).fields.waitFor();
  await expect(page).toHaveURL(/editRecord/);
  await page.goBack();
  await expect(page).toHaveURL(address);
});
