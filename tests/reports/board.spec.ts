/*
 * Drives the kanban board in a real browser with mouse, keyboard and touch input, and compares
 * what the page shows with what the platform has accepted or refused. The helpers build on each
 * other: a board is opened and its first card awaited, cards are assigned to columns by their
 * position on the screen, and a drag is left hanging so that a test can drop it, cancel it or
 * disturb it. Record counts and first cards are those of the demo data, so a test that expects a
 * number depends on the changes it made before.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import type { WidgetModel } from '../../src/model/reports/WidgetModel.ts';
import { DRAG_DELAY } from '../../src/reports/kanban/DragArea.types.ts';
import { expect, test } from '../fixtures.ts';
import { findTable } from '../records/helpers.ts';
import { openDashboard, openReport, openTable, workOn } from './helpers.ts';

test.use({ viewport: { width: 1500, height: 900 } });

/**
 * The drag tests expect this card first in Backlog whenever a move is undone, so it has to lead
 * that column in the demo data.
 */
const CARD = 'Mobile banking redesign';

const card = (page: Page, title: string) => page.getByTestId('kanban-card').filter({ hasText: title });
const column = (page: Page, title: string) =>
  page.getByTestId('kanban-column-header').filter({ hasText: title });

async function openBoard(page: Page) {
  await openTable(page, 'Projects');
  await openReport(page, 'Project Board');
  // Reading positions does not wait for cards to appear, so the board must have drawn at least one
  // before a test goes on.
  await page.getByTestId('kanban-card').first().waitFor();
}

/** The titles of a column's first cards. */
async function getCards(page: Page, title: string) {
  // The header's left edge stands for the column, because the cards are looked up across the whole
  // page and not inside a column element.
  const { x } = (await column(page, title).boundingBox())!;
  return page.getByTestId('kanban-card').evaluateAll((elements, left) => {
    const placed = elements.map((element) => ({ element, box: element.getBoundingClientRect() }));
    return placed
      .filter(({ box }) => Math.abs(box.left - left) < 30)
      .toSorted((a, b) => a.box.top - b.box.top)
      .map(({ element }) => element.querySelector('[data-testid=card]')!.getAttribute('aria-label'));
  }, x);
}

async function getCenter(page: Page, title: string) {
  const box = (await card(page, title).boundingBox())!;
  // Only x is the middle. The point lies 20 pixels below the top edge, however tall the card is,
  // which as a target means the upper part of the next card.
  return { x: box.x + box.width / 2, y: box.y + 20 };
}

/** Drags a card in front of another one, and keeps holding it. */
async function dragBefore(page: Page, title: string, next: string) {
  // Both points are measured before the button goes down, because a drag that has begun can shift
  // the cards.
  const from = await getCenter(page, title);
  const to = await getCenter(page, next);
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  // Eight intermediate moves make this a drag with a path, where a single jump would give the page
  // just one event.
  await page.mouse.move(to.x, to.y, { steps: 8 });
  // Once the drop target shows, the board has taken up the drag, and the caller may release,
  // cancel or wait.
  await expect(page.getByTestId('kanban-drop-target')).toBeVisible();
}

test('a dragged card arrives for everybody; Escape puts it back', async ({ browser, page, signIn }) => {
  const colleague = await browser.newPage();
  await colleague.setViewportSize({ width: 1500, height: 900 });
  await Promise.all([signIn(page), signIn(colleague, 'priya.raman@kavroplenx.test')]);
  await Promise.all([openBoard(page), openBoard(colleague)]);
  // Read before any drag, as these two are the neighbours between which the card must land later.
  const [first, second] = await getCards(page, 'Ready for Review');

  await dragBefore(page, CARD, first!);
  await page.keyboard.press('Escape');
  // The drag must be over before the button is released, or the release could still count as a
  // drop.
  await expect(page.getByTestId('dragged-card')).toHaveCount(0);
  await page.mouse.up();
  expect((await getCards(page, 'Backlog'))[0]).toBe(CARD);

  // Its old place among all records would put it first.
  await dragBefore(page, CARD, second!);
  await page.mouse.up();
  // The colleague's page comes first, since it can learn of the move only through the platform.
  // The counts are awaited before the cards are read, because getCards looks once and does not
  // retry. One card moved, so 6 and 7 records became 7 and 6.
  for (const member of [colleague, page]) {
    await expect(column(member, 'Ready for Review')).toContainText('7 records');
    await expect(column(member, 'Backlog')).toContainText('6 records');
    expect((await getCards(member, 'Ready for Review')).slice(0, 3)).toEqual([first, CARD, second]);
  }
  // Neither the drag nor the one that was given up has opened the record.
  await expect(page.getByTestId('card').first()).toBeInViewport();
});

test('a refused move goes back, with one alert', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openBoard(page);
  const [first] = await getCards(page, 'Complete');
  // Refuses the coming PATCH of a record, but only after 1000 ms. Without that delay the card
  // could be back before the next check sees it in its new column.
  await platform.control('next', { method: 'PATCH', path: '/records/', status: 400, delay: 1000 });
  await dragBefore(page, CARD, first!);
  await page.mouse.up();
  // A single look within that second: the card is already in Complete although the platform has
  // not answered.
  expect((await getCards(page, 'Complete'))[0]).toBe(CARD);
  await expect(page.getByRole('alertdialog')).toBeVisible();
  expect((await getCards(page, 'Backlog'))[0]).toBe(CARD);
  await page.getByRole('alertdialog').getByRole('button').first().click();
  // One click leaves no dialog at all, which would fail if the refusal had raised a second alert.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a card that is held goes back when a new column moves the others', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await workOn(platform.url, 'Projects');
  await signIn(page);
  await openBoard(page);
  const [first] = await getCards(page, 'Complete');
  await dragBefore(page, CARD, first!);
  // A record without a status needs a column of its own, and its arrival moves the other columns
  // under the held pointer.
  await colleague.addRecord({ title: 'Without a status', status: null });
  await expect(column(page, 'Not Categorized')).toBeVisible();
  // The drag ends while the button is still down, so the release that follows must not move
  // anything.
  await expect(page.getByTestId('dragged-card')).toHaveCount(0);
  await page.mouse.up();
  expect((await getCards(page, 'Backlog'))[0]).toBe(CARD);
});

test.describe('on a touchscreen', () => {
  // Replaces the wide viewport of the file's other tests, so that the columns no longer fit side
  // by side.
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test('a swipe scrolls the board, and a card that is held can be dragged past its edge', async ({
    page,
    signIn,
  }) => {
    await signIn(page);
    await openBoard(page);
    // Playwright's own touchscreen can only tap, so swipes and holds are sent through the DevTools
    // protocol, which ties this test to Chromium.
    const session = await page.context().newCDPSession(page);
    // A touchEnd is sent without points, as the protocol demands. The cast merely satisfies the
    // type of the parameter.
    const touch = (type: string, ...touchPoints: { x: number; y: number }[]) =>
      session.send('Input.dispatchTouchEvent', { type: type as 'touchStart', touchPoints });
    const move = async (from: { x: number; y: number }, to: { x: number; y: number }) => {
      // Starts at one tenth, because the finger is already at the starting point: from y 500 to
      // 300, the first move goes to 480 and the last to 300.
      for (let step = 1; step <= 10; step++) {
        const part = step / 10;
        await touch('touchMove', { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
      }
    };

    const start = await getCenter(page, CARD);
    // The swipe begins 200 pixels below the card's point and ends on it, so the finger comes to
    // rest on the board where a hold could be mistaken for a drag.
    const below = { x: start.x, y: start.y + 200 };
    await touch('touchStart', below);
    await move(below, start);
    await page.waitForTimeout(DRAG_DELAY + 100); // Resting after a swipe is not holding a card.
    await touch('touchMove', start);
    await expect(page.getByTestId('dragged-card')).toHaveCount(0);
    await touch('touchEnd');
    // The finger travelled 200 pixels up; asking for more than 100 leaves room for the part of a
    // swipe that passes before scrolling starts.
    expect((await getCenter(page, CARD)).y).toBeLessThan(start.y - 100);

    // Measured after the swipe, since scrolling has changed the positions.
    const next = await getCenter(page, 'Autumn menu campaign');
    // Five pixels from the right edge of the 390 pixel viewport.
    const edge = { x: 385, y: next.y };
    await touch('touchStart', next);
    // The finger rests until the card is lifted. Moving sooner would make this a swipe again.
    await expect(page.getByTestId('dragged-card')).toBeVisible();
    await move(next, edge);
    // The board stops at the last column: the button beside it takes no cards.
    await expect(column(page, 'Complete')).toBeInViewport({ ratio: 0.9 });
    // Gives the board time to scroll too far, if it were to do so, before the drop target is
    // looked for.
    await page.waitForTimeout(300);
    await expect(page.getByTestId('kanban-drop-target')).toBeInViewport();
    await touch('touchEnd');
    await expect(column(page, 'Backlog')).not.toBeInViewport();
    await expect(column(page, 'Complete')).toContainText('6 records');
  });
});

test('a board has no swimlanes when their field has become a text', async ({ page, platform, signIn }) => {
  const tasks = await findTable(platform.url, 'Tasks');
  await tasks.changeField('priority', {}, 'textfield');
  await signIn(page);
  await openTable(page, 'Tasks');
  await openReport(page, 'Task Board');
  await expect(page.getByTestId('kanban-card').first()).toBeVisible();
  // An absent text is also absent from a page that is still empty, so this counts only after a
  // card has been seen.
  await expect(page.getByText('(Empty)')).toHaveCount(0);
});

test('who confirms the column of a board again keeps its swimlanes', async ({ page, platform, signIn }) => {
  const tasks = await workOn(platform.url, 'Tasks');
  await tasks.addField({ slug: 'risk', label: 'Risk', field_type: 'ratingfield', params: {} });
  await signIn(page);
  await openTable(page, 'Tasks');
  await openReport(page, 'Task Board');
  await page.getByRole('button', { name: 'Column: Status & Priority' }).click();
  await page.getByTestId('kanban-column-grouping').click();
  await page.getByRole('radio', { name: 'Status' }).waitFor();
  // Confirms the choice as it stands. The last such button belongs to the inner sheet: the radios
  // go away, while the swimlane setting behind them can still be read.
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(page.getByRole('radio', { name: 'Status' })).toHaveCount(0);
  await expect(page.getByTestId('kanban-column-swimlane')).toContainText('Priority');

  // Nor does the board lose them with a column that is no more when it is confirmed.
  const grouping = page.getByTestId('kanban-column-grouping');
  await grouping.click();
  await page.getByRole('radio', { name: 'Risk' }).click();
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(grouping).toContainText('Risk');
  // Risk is chosen but the outer sheet is not confirmed yet. As a text it can no longer form
  // columns, and the choice falls back to Status.
  await (await findTable(platform.url, 'Tasks')).changeField('risk', {}, 'textfield');
  await expect(grouping).toContainText('Status');
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(grouping).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Column: Status & Priority' })).toBeVisible();
});

test('a new column is stored, and a cancelled one is not', async ({ page, signIn }) => {
  await signIn(page);
  await openBoard(page);
  // Locators are looked up anew at each use, so these two serve every opening of the sheet, even
  // after the reload.
  const sheet = page.getByTestId('status-field-edit-modal');
  const done = sheet.getByTestId('right-button-wrapper');
  const addChoice = async (name: string) => {
    await page.getByTestId('kanban-add-column').click();
    // Still four on the second call, which shows that the abandoned On Hold has left nothing
    // behind.
    await expect(sheet).toContainText('Statuses (4)');
    await sheet.getByText('Add new Status').click();
    await sheet.getByRole('textbox').last().fill(name);
  };

  await addChoice('On Hold');
  await sheet.getByTestId('left-button').click();
  await addChoice('Cancelled');
  await page.keyboard.press('Escape');
  // Escape asks first, and Cancel in that question returns to the sheet with the new choice still
  // in it.
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await done.click();
  await expect(sheet).toHaveCount(0);
  await expect(column(page, 'Cancelled')).toContainText('0 records');
  await expect(column(page, 'On Hold')).toHaveCount(0);
  // After a reload the column can only come from what was stored.
  await page.reload();
  await expect(column(page, 'Cancelled')).toBeVisible();

  await page.getByTestId('kanban-add-column').click();
  await sheet.getByRole('button', { name: 'Remove Complete' }).click();
  await done.click();
  await expect(page.getByText('removed from the records that have them: Complete')).toBeVisible();
  await page.getByText('Continue', { exact: true }).click();
  await expect(sheet).toHaveCount(0);
  await expect(column(page, 'Complete')).toHaveCount(0);
});

test('a card that is moved on a dashboard counts in its figures at once', async ({
  page,
  platform,
  signIn,
}) => {
  const member = await TestMember.signedIn(platform);
  const { id } = await (await workOn(platform.url, 'Projects')).getReport('Studio Dashboard');
  const widgets: WidgetModel[] = await member.get(`dashboard/widgets/?report=${id}`);
  const list = widgets.find(({ widget_type: type }) => type === 'list-view-widget')!;
  // The other params are sent along unchanged, so that only the view type differs.
  const params = { ...list.params, view_type: 'kanban' };
  await member.rest('PATCH', `dashboard/widgets/${list.id}/`, { params });
  // Mouse coordinates do not scroll the page, so the window must be tall enough to hold the board
  // and the figure together.
  await page.setViewportSize({ width: 1500, height: 2500 });
  await signIn(page);
  await openDashboard(page);
  const figure = page.getByRole('button', { name: /^Open Projects: \d+$/ });
  await expect(figure).toHaveText('21');
  const [[open], [complete]] = [await getCards(page, 'Backlog'), await getCards(page, 'Complete')];
  await dragBefore(page, open!, complete!);
  await page.mouse.up();
  // A project that moves from Backlog to Complete is no longer open: 21 becomes 20.
  await expect(figure).toHaveText('20');
});
