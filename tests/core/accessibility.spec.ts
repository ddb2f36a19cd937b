import { fileURLToPath } from 'node:url';
import type { Page } from '@playwright/test';
import { column } from '../fields/helpers';
import { expect, openSolution, test } from '../fixtures';
import { gridRows, openReportList, openSetting } from '../reports/helpers';

const axe = fileURLToPath(import.meta.resolve('axe-core/axe.min.js'));

interface Violation {
  id: string;
  impact: string;
  nodes: { html: string }[];
}

/** What blocks members who use a screen reader. Members choose the colours, so contrast is left out. */
async function findFaults(page: Page): Promise<string[]> {
  await page.addScriptTag({ path: axe });
  const violations = await page.evaluate(async () => {
    const { axe: checker } = window as unknown as {
      axe: { run(options: object): Promise<{ violations: Violation[] }> };
    };
    return (await checker.run({ rules: { 'color-contrast': { enabled: false } } })).violations;
  });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
}

test('the main screens have names and roles for screen readers', async ({ page, signIn }) => {
  const close = () => page.keyboard.press('Escape');
  await signIn(page);
  expect(await findFaults(page), 'home').toEqual([]);

  await openSolution(page);
  await gridRows(page).first().waitFor();
  expect(await findFaults(page), 'table').toEqual([]);

  await gridRows(page).first().click();
  await page.getByTestId('record-title').waitFor();
  expect(await findFaults(page), 'record').toEqual([]);
  await close();

  await openSetting(page, 'Filter');
  await page.getByTestId('text-input').waitFor();
  expect(await findFaults(page), 'filter editor').toEqual([]);
  await close();
  await close();

  await column(page, 'Status').click();
  await page.getByText('Modify Field').click();
  await page.getByTestId('drag-Backlog').waitFor();
  expect(await findFaults(page), 'field sheet').toEqual([]);
  await close();

  await openReportList(page);
  await page.getByTestId('report-Project Board').click();
  await page.getByTestId('kanban-card').first().waitFor();
  expect(await findFaults(page), 'board').toEqual([]);

  await openReportList(page);
  await page.getByTestId('report-Studio Dashboard').first().click();
  await page.getByRole('button', { name: /^Open Projects/ }).waitFor();
  expect(await findFaults(page), 'dashboard').toEqual([]);
});

test('cells have the number of their column, also when others are out of sight', async ({ page, signIn }) => {
  await signIn(page);
  await openSolution(page);
  const row = gridRows(page).first();
  await row.waitFor();
  await page.getByRole('grid').evaluate((grid) => grid.scroll({ left: 1500 }));
  await expect(row.getByRole('cell').first()).not.toHaveAttribute('aria-colindex', '2');
  const header = page.getByRole('columnheader', { name: 'Budget' });
  const cell = row.locator(`[aria-colindex="${await header.getAttribute('aria-colindex')}"]`);
  await expect(cell).toContainText('$');
  await expect(row.getByRole('rowheader')).toHaveAttribute('aria-colindex', '1');
});
