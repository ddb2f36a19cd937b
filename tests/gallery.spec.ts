/*
 * Tries the components of the gallery page in a browser: focus, keyboard, touch, pickers and the
 * document editor. Each test opens the page on a platform of its own. Those that need a session
 * sign in and open it a second time, since the outer preparation has already run without one.
 * Helpers that close a sheet wait until it has left the page, so that the next step does not meet
 * the old one.
 */
import { expect, test } from './fixtures';

test.beforeEach(async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
});

for (const sheet of ['ModalWrapper', 'FormSheetModal']) {
  test(`${sheet} takes the keyboard's focus and gives it back`, async ({ page }) => {
    const opener = page.getByRole('button', { name: sheet });
    // Pressing a key on the button focuses it first, so it is the element that must have the focus
    // again at the end.
    await opener.press('Enter');
    const name = page.getByRole('dialog').getByPlaceholder('Name');
    await name.fill('Sales');
    for (let step = 0; step < 6; step++) await page.keyboard.press('Tab');
    // "closest" also accepts the element itself, so the focus may be on the sheet or on anything
    // in it.
    expect(await page.evaluate(() => document.activeElement?.closest('[aria-modal=true]') !== null)).toBe(
      true,
    );
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(opener).toBeFocused();
  });
}

test('a filled text field is typed into, clears without losing the focus and lets Tab go on', async ({
  page,
}) => {
  const field = page.getByTestId('text-input').first();
  await field.click();
  // The click may put the cursor inside the text; End makes sure that the mark is appended.
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  await expect(field).toHaveValue('Ada Lovelace!');
  await page.getByTestId('clear-button').first().click();
  // The keys go to whatever has the focus, so the text arrives only if clearing has left it in the
  // field.
  await page.keyboard.type('Grace');
  await expect(field).toHaveValue('Grace');
  await page.keyboard.press('Tab');
  await expect(page.getByPlaceholder('Placeholder')).toBeFocused();
});

test('the space bar presses what is chosen, and Enter opens a link', async ({ page }) => {
  const week = page.getByRole('radio', { name: 'Week' });
  await week.press(' ');
  await expect(week).toBeChecked();
  const link = page.getByRole('link', { name: 'Learn More' });
  // The wait starts together with the key press, as the new page could open before a later one.
  await Promise.all([page.waitForEvent('popup'), link.press('Enter')]);
});

test.describe('with a session', () => {
  test.beforeEach(async ({ page, platform, signIn }) => {
    await signIn(page);
    await page.goto(`${platform.url}/gallery`);
  });

  test('every button and input has an accessible name', async ({ page }) => {
    await page.getByTestId('date-form-view').first().waitFor();
    const tree = await page.getByTestId('gallery').ariaSnapshot();
    const controls =
      tree.match(/- '?(button|checkbox|link|radio|searchbox|slider|switch|tab|textbox)\b.*/g) ?? [];
    // Guards the next check, which would also pass if the pattern found no controls at all.
    expect(controls.length).toBeGreaterThan(100);
    // The snapshot writes a name in double quotes after the role, as in: button "Save". A line
    // without quotes is a control without a name.
    expect(controls.filter((control) => !control.includes('"'))).toEqual([]);
  });

  test('a place is chosen by keyboard and fills in the address', async ({ page }) => {
    const street = page.getByTestId('location_address-address-form-input');
    await street.click();
    await page.getByTestId('autocomplete-item').first().waitFor();
    // With the suggestions shown, Tab goes from the field to one of them and Enter chooses it.
    await street.press('Tab');
    await page.keyboard.press('Enter');
    await expect(page.getByRole('textbox', { name: 'City' })).toHaveValue('Seattle');
  });

  test('pulling a list down scrolls it, pulling its sheet down closes that', async ({ page, context }) => {
    // Touches are sent through the browser's own protocol, which Playwright offers for Chromium
    // only.
    const session = await context.newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
    const pullDown = async (from: number) => {
      await touch('touchStart', { x: 200, y: from });
      // From 500, the finger moves through 500, 520 and so on to 680: ten steps, 180 pixels in
      // all.
      for (let y = from; y < from + 200; y += 20) await touch('touchMove', { x: 200, y });
      await touch('touchEnd');
    };
    await page.getByTestId('flag-container').first().click();
    const sheet = page.getByRole('dialog');
    await expect(sheet.getByText('United States')).toBeInViewport();
    // Where the finger starts decides what moves: at 500 it pulls the list, at 110 the sheet.
    await pullDown(500);
    await expect(sheet.getByText('United Kingdom')).toBeInViewport();
    await pullDown(110);
    await expect(sheet).toHaveCount(0);
  });

  test('a picked date reaches the form only on Save', async ({ page }) => {
    const birthday = page.getByTestId('date-form-view').first();
    const pick = async (day: string, button: string) => {
      await birthday.click();
      const sheet = page.getByTestId('date-form-modal');
      await sheet.getByText(day, { exact: true }).first().click();
      await sheet.getByRole('button', { name: button }).click();
      await expect(sheet).toHaveCount(0);
    };
    await pick('20', 'Save');
    await expect(birthday).toContainText('March 20');
    await pick('21', 'Cancel');
    await expect(birthday).toContainText('March 20');
  });

  test('two fingers set the hour and the minute of a time at once', async ({ page }) => {
    const time = page.getByTestId('date-range-select-time-button').first();
    await time.click();
    const sheet = page.getByTestId('choose-time-modal');
    const columns = sheet.getByRole('slider');
    await columns.evaluateAll(([hours, minutes]) => {
      const rowHeight = 44;
      // Rows count from zero: 3 × 44 = 132 pixels select hour 3, and 20 × 44 = 880 select minute
      // 20. Both are set in one call, so neither column comes to rest before the other starts.
      hours!.firstElementChild!.scrollTop = 3 * rowHeight;
      minutes!.firstElementChild!.scrollTop = 20 * rowHeight;
    });
    // The minute must have been taken over before Done is pressed.
    await expect(columns.nth(1)).toHaveAttribute('aria-valuetext', '20');
    await sheet.getByRole('button', { name: 'Done' }).click();
    // The hour may have a leading zero, while the word boundary rules out 13:20.
    await expect(time).toHaveAccessibleName(/\b0?3:20/);
  });

  test('a document is written, saved and read again', async ({ page }) => {
    const shown = page.getByTestId('gallery Documents').frameLocator('iframe').getByRole('textbox');
    const sheet = page.getByTestId('kavro-doc-editor-modal');
    // "after" must be text that the document already holds, as it is clicked to place the cursor.
    // Each call therefore names what the last kept change has left.
    const write = async (after: string, text: string, button: string) => {
      await page.getByRole('button', { name: 'KavroDocEditorModal' }).click();
      await sheet.frameLocator('iframe').getByText(after).click();
      await page.keyboard.press('End');
      await page.keyboard.type(text);
      await sheet.getByRole('button', { name: button }).click();
      await expect(sheet).toHaveCount(0);
    };
    await write('Meeting notes', ' & plans', 'Done');
    await expect(shown).toHaveText('Meeting notes & plans');
    // Were this change kept, its words would show up in the text compared at the end.
    await write('Meeting notes & plans', ', dropped', 'Cancel');
    await write('Meeting notes & plans', ', kept', 'Done');
    await expect(shown).toHaveText('Meeting notes & plans, kept');
  });

  test('a document page that cannot be reached offers a retry', async ({ page }) => {
    const editorPage = /\/editor\//;
    await page.route(editorPage, (route) => route.abort());
    await page.getByRole('button', { name: 'KavroDocEditorModal' }).click();
    const sheet = page.getByTestId('kavro-doc-editor-modal');
    const tryAgain = sheet.getByRole('button', { name: 'Try again' });
    await expect(tryAgain).toBeVisible();
    // The address must be reachable again before the retry, or that would fail as well.
    await page.unroute(editorPage);
    await tryAgain.click();
    await expect(sheet.frameLocator('iframe').getByText('Meeting notes')).toBeVisible();
  });
});
