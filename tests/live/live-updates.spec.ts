import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures.ts';
import { colleagueAt } from './helpers.ts';

const solutionItem = (page: Page, name: string) => page.getByTestId(`solution-item${name}`);
const strip = (page: Page) => page.getByTestId('footer-application');
const row = (page: Page, title: string) => page.getByTestId('grid-row').filter({ hasText: title });
const column = (page: Page, label: string) => page.getByTestId(`grid-field-name${label}`);

async function openProjects(page: Page) {
  await solutionItem(page, 'Client Projects').first().click();
  await expect(row(page, 'Annual report').first()).toBeVisible();
}

test('solutions come, change and go in the list of all', async ({ page, platform, signIn }) => {
  await signIn(page);
  const { send } = await colleagueAt(platform.url);
  const { id } = await send('POST', 'solutions/', { name: 'Harbour works' });
  await expect(solutionItem(page, 'Harbour works')).toBeVisible();
  await send('PATCH', `solutions/${id}/`, { name: 'Harbour plans' });
  await expect(solutionItem(page, 'Harbour plans')).toBeVisible();
  await expect(solutionItem(page, 'Harbour works')).toHaveCount(0);
  await send('POST', `solutions/${id}/mark_as_deleted/`);
  await expect(solutionItem(page, 'Harbour plans')).toHaveCount(0);
});

test('tables and records follow what a colleague does', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openProjects(page);
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: newTable } = await send('POST', 'applications/', { solution: solutionId, name: 'Invoices' });
  await expect(strip(page).getByText('Invoices')).toBeVisible();
  await send('PATCH', `applications/${newTable}/`, { name: 'Bills' });
  await expect(strip(page).getByText('Bills')).toBeVisible();
  await send('DELETE', `applications/${newTable}/`);
  await expect(strip(page).getByText('Bills')).toHaveCount(0);

  const records = `applications/${(await table('Projects')).id}/records/`;
  const clients = await send<{ items: { id: string; title: string }[] }>(
    'POST',
    `applications/${(await table('Clients')).id}/records/list/?offset=0&limit=0`,
  );
  const client = clients.items.at(-1)!;
  const { id: record } = await send('POST', records, { title: 'Aaa harbour map', client: [client.id] });
  await expect(row(page, 'Aaa harbour map').first()).toBeVisible();
  await expect(row(page, client.title).first()).toBeVisible();
  await send('PATCH', `${records}${record}/`, { title: 'Aaa harbour chart' });
  await expect(row(page, 'Aaa harbour chart').first()).toBeVisible();
  await expect(row(page, 'Aaa harbour map')).toHaveCount(0);
  await send('DELETE', `${records}${record}/`);
  await expect(row(page, 'Aaa harbour chart')).toHaveCount(0);
});

test('fields and reports follow what a colleague does', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openProjects(page);
  const { send, table } = await colleagueAt(platform.url);
  const { id: application } = await table('Projects');
  const path = `applications/${application}/`;
  const reports = await send<{ id: string; label: string; state: { fieldsWindow: object } }[]>(
    'GET',
    `reports/?application=${application}`,
  );
  const { id: report, state } = reports.find(({ label }) => label === 'All Projects')!;

  const field = { slug: 'sdepth00001', label: 'Depth', field_type: 'textfield', params: {} };
  await send('POST', `${path}add_field_at/`, { field });
  await send('PATCH', `reports/${report}/`, {
    state: { fieldsWindow: { ...state.fieldsWindow, visibleFields: ['title', field.slug] } },
  });
  await expect(column(page, 'Depth')).toBeVisible();
  await expect(column(page, 'Status')).toHaveCount(0);
  await expect(row(page, 'Annual report').first()).toBeVisible();
  await send('PUT', `${path}change_field/`, { ...field, label: 'Draught' });
  await expect(column(page, 'Draught')).toBeVisible();
  await send('POST', `${path}delete_field/`, { slug: field.slug });
  await expect(column(page, 'Draught')).toHaveCount(0);

  await page.getByTestId('grid-report-dropdown').click();
  const entry = (label: string) => page.getByTestId(`report-${label}`);
  await expect(entry('By Status')).toBeVisible();
  const { id: added } = await send('POST', 'reports/', { application, label: 'Harbour view' });
  await expect(entry('Harbour view')).toBeVisible();
  await send('PATCH', `reports/${added}/`, { label: 'Sea view' });
  await expect(entry('Sea view')).toBeVisible();
  await send('DELETE', `reports/${added}/`);
  await expect(entry('Sea view')).toHaveCount(0);
});
