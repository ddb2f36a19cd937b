/*
 * Makes the platform's lists hundreds of items long by adding copies to its answers, then counts
 * the rows that are in the document. A long list should hold few rows at first and get more as it
 * is scrolled, without losing its position or mounting its rows anew. The routes have to be set
 * before the sign-in, so that the first requests for the lists already get the long answers.
 */
import type { Locator, Page } from '@playwright/test';
import { column, fieldSheet } from '../fields/helpers.ts';
import { closeExplanation, expect, finishLoading, openSolutionMenu, searchList, test } from '../fixtures.ts';
import { findTable } from '../records/helpers.ts';
import { openReportList, openTable } from '../reports/helpers.ts';

// On this screen, the end of what a list of solutions keeps mounted would fall into a gap between two rows.
test.use({ viewport: { width: 390, height: 844 } });

const COUNT = 300;

type Item = Record<string, unknown> & { id: string };

/** The platform's answers have as many items; `change` gives each copy what must differ besides its id. */
const lengthen = (page: Page, path: RegExp, change: (item: Item, index: number) => object) =>
  page.route(path, async (route) => {
    // Changes to the same addresses go on untouched; their answers need not be lists.
    if (route.request().method() !== 'GET') return route.fallback();
    const response = await route.fetch();
    const items: Item[] = await response.json();
    // The copies take their shape from the last real item, so the platform must return at least
    // one.
    const last = items.at(-1)!;
    const copies = Array.from({ length: COUNT }, (_, index) => {
      // Gives each copy an id of its own with 24 hexadecimal digits: index 255 becomes "ff" behind
      // 22 zeros.
      const id = index.toString(16).padStart(24, '0');
      return { ...last, id, ...change(last, index) };
    });
    // Status and headers are those of the real answer; just the body is replaced. The real items
    // stay in front of the copies.
    return route.fulfill({ response, json: [...items, ...copies] });
  });

/** The rows in sight and some around them are mounted: never all. */
async function expectFewRows(rows: Locator) {
  await expect(rows.first()).toBeVisible();
  await finishLoading(rows.page());
  const count = await rows.count();
  // Both bounds matter. More than 8 rules out a list that has hardly rendered, and fewer than 100,
  // a third of the copies, rules out one that mounts everything.
  expect(count).toBeGreaterThan(8);
  expect(count).toBeLessThan(COUNT / 3);
}

test('lists of hundreds mount what is in sight, also while another screen covers them', async ({
  page,
  signIn,
}) => {
  await lengthen(page, /\/api\/v1\/solutions\/\?/, (_, index) => ({ name: `Solution ${index}` }));
  await lengthen(page, /\/api\/v1\/notifications\/$/, () => ({ datetime: new Date().toISOString() }));
  await signIn(page);
  const solutions = page.getByTestId(/^solution-item/);
  await expectFewRows(solutions);
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await closeExplanation(page);
  const notifications = page.getByTestId('notification');
  await expectFewRows(notifications);
  await notifications.nth(8).scrollIntoViewIfNeeded();
  // The place of the ninth notification on the screen is kept, to see after the detour whether the
  // list is still scrolled to the same point.
  const { y } = (await notifications.nth(8).boundingBox())!;

  await page.getByRole('tab', { name: 'Home' }).click();
  await openTable(page, 'Tasks');
  await finishLoading(page);
  // Counted while the table covers the list: being out of sight must not make it mount the rest.
  expect(await notifications.count()).toBeLessThan(COUNT / 3);
  await page.getByTestId('navigation-back').last().click();
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await expect.poll(async () => (await notifications.nth(8).boundingBox())?.y).toBe(y);
});

const choices = Array.from({ length: COUNT }, (_, index) => ({
  label: `Choice ${index}`,
  value: `c${index}`,
  value_color: '#3A86FF',
  value_order: index,
}));

test('views, fields, people and choices are mounted as they come near the screen', async ({
  page,
  platform,
  signIn,
}) => {
  await lengthen(page, /\/api\/v1\/members\/bulk\//, (_, index) => ({
    full_name: { first_name: 'Ada', last_name: `Number ${index}` },
    status: { value: '1' },
    role: '3',
  }));
  await lengthen(page, /\/api\/v1\/reports\/\?/, (_, index) => ({
    label: `View ${index}`,
    is_default: false,
  }));
  const tasks = await findTable(platform.url, 'Tasks');
  await tasks.changeField('priority', { choices });
  await signIn(page);
  await openTable(page, 'Tasks');

  await test.step('views', async () => {
    await openReportList(page);
    const views = page.getByTestId(/^report-View/);
    await expectFewRows(views);
    // The focus serves as a marker. If the list replaced its rows while growing, the focused
    // element would be gone and the check after the loop would fail.
    await views.first().focus();
    // Each round scrolls to the last row mounted so far, which brings more of them in. The rounds
    // are repeated until all 300 copies are there.
    await expect(async () => {
      await views.last().scrollIntoViewIfNeeded();
      expect(await views.count()).toBe(COUNT);
    }).toPass();
    // The rows have not been mounted again.
    await expect(views.first()).toBeFocused();
    await page.getByTestId('report-list').getByText('All Tasks').first().click();
  });
  await test.step('people', async () => {
    await openSolutionMenu(page);
    await page.getByRole('button', { name: /^Permissions/ }).click();
    await closeExplanation(page);
    await page.getByRole('button', { name: /^Solution Managers/ }).click();
    await page.getByRole('button', { name: /add managers/i }).click();
    const picker = page.getByTestId('addManagers');
    await expectFewRows(picker.getByRole('checkbox'));
    // Index 299 is the last copy, far beyond the rows that are mounted without a search.
    await searchList(picker.getByPlaceholder('Search'), 'number 299', picker.getByText('Jonas Lindqvist'));
    // Playwright refuses to click when several elements match, so this also shows that the search
    // has left a single person.
    await picker.getByRole('checkbox').click();
    await picker.getByPlaceholder('Search').fill('');
    await picker.getByRole('button', { name: 'Done' }).click();
    await expect(page.getByTestId('solution-managers')).toContainText('Ada Number 299');
    await page.goto(page.url());
  });
  await test.step('choices', async () => {
    await column(page, 'Priority').click();
    await page.getByTestId('column-modify').click();
    const { sheet } = fieldSheet(page);
    const names = sheet.getByTestId('choice-label');
    await expectFewRows(names);
    const add = sheet.getByRole('button', { name: /add new choice/i });
    // The button stands behind the choices, so scrolling to it makes the whole list mount. The new
    // choice must then be the last one, with the focus in its name.
    await add.scrollIntoViewIfNeeded();
    await expect(names).toHaveCount(COUNT);
    await add.click();
    await expect(names.last()).toBeFocused();
    await expect(names).toHaveCount(COUNT + 1);
  });
});
