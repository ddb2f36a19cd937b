/*
 * Drives the app by keyboard and checks where the focus is: that tabs which are not open are
 * hidden from it, that it returns to the button which opened a page, that it moves on when a
 * pressed button disappears, and that the Tab key gets through a whole board. Cards of the board
 * are rendered late, so that test lets the page come to rest after each key before it reads the
 * focus again.
 */
import type { Page } from '@playwright/test';
import { closeExplanation, expect, test } from '../fixtures';
import { openTable, recordForm } from '../records/helpers';
import { openReport } from '../reports/helpers';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('the keyboard stays out of the pages of tabs that are not open', async ({ page, signIn }) => {
  await signIn(page);
  await tab(page, 'Notifications').click();
  await closeExplanation(page);
  // Without this wait, the check for hidden notifications would also pass if none had been loaded
  // yet.
  await page.getByTestId('notification').first().waitFor();
  await tab(page, 'More').click();
  await expect(page.getByTestId('notification').first()).toBeHidden();
  // Below another page, the open tab stays open.
  await page.getByTestId('solutions-more-header').click();
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByTestId('solutions-more-header')).toBeVisible();
});

test('a page has its heading in the title of the browser, and the focus until it closes', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await expect(page).toHaveTitle('Home – KavroPlenx');
  const solution = page.getByRole('button', { name: /^Client Projects/ }).first();
  await solution.press('Enter');
  await expect(page).toHaveTitle('Client Projects – KavroPlenx');
  await expect(page.getByRole('region', { name: 'Client Projects' })).toBeFocused();
  await recordForm(page).openRecord('Annual report');
  // The record opens above the solution and leaves the title as it is. Escape then closes the
  // record, and the step back closes the solution.
  await expect(page).toHaveTitle('Client Projects – KavroPlenx');
  await page.keyboard.press('Escape');
  await page.getByTestId('navigation-back').last().click();
  await expect(solution).toBeFocused();
  await tab(page, 'More').click();
  await expect(page).toHaveTitle('More – KavroPlenx');
});

test('when a pressed button disappears, the one that takes its place has the focus', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const { fields, openRecord } = recordForm(page);
  await openRecord('Annual report');
  const unlink = fields.getByRole('button', { name: /^Unlink: / });
  // Read before anything is removed: the second name belongs to the button that should move up and
  // get the focus.
  const names = await unlink.evaluateAll((buttons) => buttons.map((button) => button.ariaLabel!));
  await unlink.first().focus();
  // Pressed without being released, so the next `down` of the same key arrives as a repetition, as
  // from a key that is held.
  await page.keyboard.down('Enter');
  const next = fields.getByRole('button', { name: names[1] });
  await expect(next).toBeFocused();
  // A key that is still held down must not remove the next one too.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await expect(next).toBeFocused();
  await expect(unlink).toHaveCount(names.length - 1);
});

/** Waits until the page has changed nothing for a while of its own time, which is longer on a busy machine. */
const finishRendering = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        let timer = 0;
        const wait = () => {
          clearTimeout(timer);
          // Each change starts the 120 ms anew, so they run out only when nothing has changed for
          // that long.
          timer = window.setTimeout(() => {
            observer.disconnect();
            requestIdleCallback(() => resolve());
          }, 120);
        };
        const observer = new MutationObserver(wait);
        observer.observe(document.body, { childList: true, subtree: true });
        // Starts the clock for a page that changes nothing at all; otherwise the promise would
        // never resolve.
        wait();
      }),
  );

test('the Tab key reaches every swimlane and card of a board, and "Add a Column" after them', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await openReport(page, 'Task Board');
  await page.getByTestId('kanban-section-header').nth(1).focus();
  const readFocused = () =>
    page.evaluate(() => {
      const element = document.activeElement as HTMLElement;
      const { left, right } = element.getBoundingClientRect();
      const id = element.dataset.testid;
      return { id, text: element.innerText, isInSight: left >= 0 && right <= window.innerWidth };
    });
  let expected = 0;
  let reached = 0;
  // Starts at the second header and ends at the button behind the last card. A header that says
  // "12 records" adds 12 to `expected`, and each focused card adds one to `reached`.
  for (let focused = await readFocused(); focused.id !== 'kanban-add-column'; focused = await readFocused()) {
    if (focused.id === 'kanban-section-header') expected += parseInt(/\d+(?= record)/.exec(focused.text)![0]);
    if (focused.id === 'card') reached++;
    expect(focused.isInSight, focused.text).toBe(true);
    await page.keyboard.press('Tab');
    await finishRendering(page); // Cards are rendered as they come into sight.
  }
  // Keeps the comparison below from passing on an almost empty board, where 0 would equal 0.
  expect(expected).toBeGreaterThan(30);
  expect(reached).toBe(expected);
});
