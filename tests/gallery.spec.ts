import { expect, test } from './fixtures';

test.beforeEach(async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
});

for (const sheet of ['ModalWrapper', 'FormSheetModal']) {
  test(`${sheet} takes the keyboard's focus and gives it back`, async ({ page }) => {
    const opener = page.getByRole('button', { name: sheet });
    await opener.press('Enter');
    const name = page.getByRole('dialog').getByPlaceholder('Name');
    await name.fill('Sales');
    for (let step = 0; step < 6; step++) await page.keyboard.press('Tab');
    expect(await page.evaluate(() => document.activeElement?.closest('[aria-modal=true]') !== null)).toBe(
      true,
    );
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(opener).toBeFocused();
  });
}

test('a filled text field opens for typing, clears without losing the focus and lets Tab go on', async ({
  page,
}) => {
  await page.getByTestId('only-text-input').first().click();
  await page.keyboard.type('!');
  const field = page.getByTestId('text-input').first();
  await expect(field).toHaveValue('Ada Lovelace!');
  await page.getByTestId('clear-button').click();
  await page.keyboard.type('Grace');
  await expect(field).toHaveValue('Grace');
  await page.keyboard.press('Tab');
  await expect(page.getByPlaceholder('Placeholder')).toBeFocused();
});
