/*
 * Shared steps for the field tests. They open a table with requests, find a column by its exact
 * heading, and return locators that search only inside the field sheet, so a Save elsewhere on the
 * page is not pressed.
 */
import type { Page } from '@playwright/test';
import { chooseTable } from '../fixtures';

export async function openRequests(page: Page) {
  await page.getByText('Office & Hiring').first().click();
  await chooseTable(page, 'Office Requests');
  await page.getByText('Bigger fridge').waitFor();
}

export const column = (page: Page, label: string) =>
  page.getByTestId('header-grid-title').getByText(label, { exact: true });

/** The open field sheet. */
export function fieldSheet(page: Page) {
  const sheet = page.getByTestId('create-field');
  return {
    sheet,
    save: sheet.getByRole('button', { name: 'Save' }),
    async name(label: string) {
      const input = sheet.getByTestId('field-title-input');
      // Clicks whichever of the two is there, because the input may appear only through that
      // click.
      await input.or(sheet.getByTestId('only-text-input')).first().click();
      await input.fill(label);
    },
  };
}

export async function chooseType(page: Page, name: string) {
  await fieldSheet(page).sheet.getByTestId('field-type-dropdown').click();
  await page.getByRole('radio', { name, exact: true }).click();
}
