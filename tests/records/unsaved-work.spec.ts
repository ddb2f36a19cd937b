import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { findTable, openTable, recordForm } from './helpers';

const TASK = 'Visual direction, two routes';

async function pressBeside(page: Page) {
  // Right after opening, a press counts as the second one of a double click.
  await page.waitForTimeout(600);
  const backdrop = page.getByTestId(/^(modal|sheet)-backdrop$/).last();
  await backdrop.click({ position: { x: 5, y: 5 } });
}

/** Closing asks first; "Cancel" keeps everything. */
async function expectQuestion(page: Page, question: 'alertdialog' | 'menu') {
  await pressBeside(page);
  if (question === 'menu') await page.getByRole('menuitem', { name: 'Cancel' }).click();
  else await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
}

test('a press beside time logs, a checklist or a sub-item asks before they are dropped', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord(TASK);

  await form.field('Time Spent').click();
  await page.getByTestId('duration-input').fill('1h');
  await page.getByTestId('save-time-log').click();
  await form.field('Time Spent').click();
  await page.getByText('Add Time Log').click();
  await page.getByTestId('duration-input').fill('2h');
  await page.getByTestId('save-time-log').click();
  await expect(page.getByTestId('total-time')).toHaveText('3h');
  await expectQuestion(page, 'alertdialog');
  await expect(page.getByTestId('total-time')).toHaveText('3h');
  await form.done();

  const checklist = page.getByTestId('checklist-edit-modal');
  await form.field('Checklist').click();
  await checklist.getByRole('checkbox').last().click();
  await expectQuestion(page, 'alertdialog');
  await form.done();
  await expect(checklist).toBeHidden();

  const item = page.getByTestId('sub-item-edit');
  await page.getByTestId('add-sub-items-plus').click();
  await item.getByText('Name', { exact: true }).click();
  await page.getByTestId('textfield-modal-input').fill('Invitation');
  await page.getByTestId('textfield-modal-input').press('Enter');
  await expect(item.getByText('Invitation')).toBeVisible();
  await expectQuestion(page, 'menu');
  await item.getByText('Add', { exact: true }).click();
  await expect(form.fields.getByText('Invitation').first()).toBeVisible();
});

test('a double click opens a record and leaves it open', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1180, height: 820 });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await page.getByText('Annual report', { exact: true }).first().hover();
  // Not with "click", which waits until the address has changed.
  await page.mouse.down();
  await page.mouse.up();
  await page.waitForTimeout(150);
  await page.mouse.down();
  await page.mouse.up();
  await form.title.waitFor();
  await page.waitForTimeout(600);
  await expect(form.title).toHaveText('Annual report');
});

test('a sub-item has tags with their names', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Tasks');
  const { structure } = table.getField('deliverables').params as { structure: object[] };
  const tags = { slug: 'labels', label: 'Labels', field_type: 'tagsfield', params: {} };
  await table.changeField('deliverables', { structure: [...structure, tags] });
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord(TASK);
  await page.getByTestId('add-sub-items-plus').click();
  const item = page.getByTestId('sub-item-edit');
  await item.getByText('Labels', { exact: true }).click();
  await page.getByText('Retainer').last().click();
  await form.done();
  await expect(item.getByText('# Retainer')).toBeVisible();
});
