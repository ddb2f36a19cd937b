/*
 * Checks the activity history of a record in a browser, against a test platform that can be told
 * to change data or to fail. A colleague's edits go in through the platform's control call rather
 * than through a second browser. The tests share one set of steps for reaching, reading and
 * leaving the history. These steps start from an open table, so each test signs in and opens
 * Projects before it uses them.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, test } from '../fixtures';
import { findTable, openTable, recordForm } from '../records/helpers';

/**
 * Bundles the locators and steps for one page. Locators are looked up again at each use, so the
 * same object stays valid after the history is closed and reopened.
 */
function history(page: Page) {
  const entry = (sentence: string) => page.getByTestId('history-entry').filter({ hasText: sentence });
  return {
    entries: page.getByTestId('history-section'),
    entry,
    async open(title: string) {
      await recordForm(page).openRecord(title);
      await page.getByRole('button', { name: 'Activity History' }).click();
    },
    /** Dismisses the explanation that is shown once. */
    dismiss: () => closeExplanation(page),
    // Goes back twice: from the history to the record, then from the record to the table. Another
    // record can be opened only after both steps.
    async close() {
      await page.getByTestId('navigation-back').last().click();
      await page.getByTestId('edit-record-back-icon').click();
    },
  };
}

test('the history shows what a colleague has changed, and the entries of one member', async ({
  page,
  platform,
  signIn,
}) => {
  const { id: application, findRecord } = await findTable(platform.url, 'Projects');
  const { id: record } = await findRecord('Annual report');
  await signIn(page);
  await openTable(page, 'Projects');
  const { open, dismiss, entries, entry } = history(page);
  const values = { title: 'Yearly report' };
  // Made before the history opens, so the record is then found under its new title, not as "Annual
  // report".
  await platform.control('change', { email: 'priya.raman@kavroplenx.test', application, record, values });
  await open('Yearly report');
  await dismiss();

  const latest = entries.first();
  await expect(latest).toContainText('Today');
  await entry('Priya Raman updated Project field').click();
  await expect(latest.getByText('Annual report')).toHaveCSS('text-decoration-line', 'line-through');
  await expect(latest.getByText('Yearly report')).toHaveCSS('text-decoration-line', 'none');

  await page.getByTestId('history-filter-button').click();
  await page.getByRole('radio', { name: 'KavroPlenx Form' }).click();
  // With the filter set, the colleague's section has to go, which leaves the one with the
  // creation.
  await expect(entries).toHaveCount(1);
  await expect(entry('KavroPlenx Form created Project field')).toBeVisible();
  await expect(page.getByText(/^Last Activity: (30 days|1 month) ago$/)).toBeVisible();
});

test('a history that is opened again begins with what is new', async ({ page, platform, signIn }) => {
  const { id: application, findRecord } = await findTable(platform.url, 'Projects');
  const { id: record } = await findRecord('Annual report');
  await signIn(page);
  await openTable(page, 'Projects');
  const { open, dismiss, entries, entry } = history(page);
  await open('Annual report');
  await dismiss();
  await expect(entries).not.toHaveCount(0);
  // Leaves only the history. The record stays open, so its history button can be clicked again
  // below.
  await page.getByTestId('navigation-back').last().click();
  const values = { budget: 4321 };
  await platform.control('change', { email: 'priya.raman@kavroplenx.test', application, record, values });
  await page.getByRole('button', { name: 'Activity History' }).click();
  await entry('Priya Raman updated Budget field').waitFor();
  // Gives a late scroll or redraw time to happen, so that the check is about where the list comes
  // to rest.
  await page.waitForTimeout(300);
  await expect(entry('Priya Raman updated Budget field')).toBeInViewport();
});

test('a link that a colleague has replaced still has its name, also when its record is deleted', async ({
  page,
  platform,
  signIn,
}) => {
  const { id: application, findRecord } = await findTable(platform.url, 'Projects');
  const clients = await findTable(platform.url, 'Clients');
  const { id: record } = await findRecord('Annual report');
  const email = 'priya.raman@kavroplenx.test';
  // The order matters: the second pass replaces the first client, so the newest entry has "Olive &
  // Thyme" as its former value.
  for (const name of ['Olive & Thyme', 'Fielding & Rowe']) {
    const { id } = await clients.findRecord(name);
    await platform.control('change', { email, application, record, values: { client: [id] } });
  }
  await clients.deleteRecord((await clients.findRecord('Olive & Thyme')).id);
  await signIn(page);
  await openTable(page, 'Projects');
  const { open, dismiss, entries } = history(page);
  await open('Annual report');
  await dismiss();
  await entries.first().getByText('Priya Raman updated Client field').click();
  const former = entries.first().getByText('Olive & Thyme').first();
  await expect(former).toHaveCSS('text-decoration-line', 'line-through');
});

test('a history that fails to load can be loaded again, and never shows another record', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const { open, dismiss, close, entries } = history(page);
  await open('Annual report');
  await dismiss();
  await expect(entries).not.toHaveCount(0);
  await close();

  await platform.control('next', { path: 'activity_history', status: 500 });
  await open('Patient portal');
  const alert = page.getByRole('alertdialog');
  await alert.getByRole('button').last().click();
  // Sections of "Annual report" were on screen before. A count of zero shows that they are not
  // passed off as those of this record.
  await expect(entries).toHaveCount(0);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(entries).not.toHaveCount(0);
});
