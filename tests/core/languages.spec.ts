/*
 * Opens the app in a browser set to Russian and checks which language it settles on: that of the
 * device before the sign-in, that of the member afterwards, and English if the language file
 * cannot be loaded. Someone who joins by invitation keeps the language of the device.
 */
import { expect, homeTab, PASSWORD, test } from '../fixtures';

test.use({ locale: 'ru-RU' });

/**
 * Matches a script whose file name starts with "ru-", such as /ru-x1.js, but no file in a folder
 * of such a name.
 */
const russianFile = /\/ru-[^/]*\.js/;

test('the app speaks the language of the device, and then that of the member', async ({
  page,
  platform,
  logIn,
}) => {
  await page.goto(platform.url);
  await expect(page.getByText('Войти', { exact: true }).first()).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'ru');
  await logIn(page, 'demo@kavroplenx.test');
  await homeTab(page).waitFor();
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
});

test('without the file of its language, the app goes on in English', async ({ page, platform }) => {
  await page.route(russianFile, (route) => route.abort());
  await page.goto(platform.url);
  await expect(page.getByText('Log in', { exact: true }).first()).toBeVisible();
});

test('whoever joins in a language keeps it', async ({ page, platform }) => {
  await page.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await page.getByTestId('selected-view').waitFor();
  // The same word goes into each box, so no translated label is needed to find them.
  for (const box of await page.getByRole('textbox').all()) await box.fill('Ines');
  await page.getByTestId('selected-view').click();
  await page.getByRole('radio').first().click();
  await page.getByRole('button').last().click();
  const passwords = page.locator('input[type=password]');
  await passwords.last().waitFor();
  for (const box of await passwords.all()) await box.fill(PASSWORD);
  await page.getByRole('button', { name: 'Присоединиться' }).click();
  await expect(page.getByRole('tab', { name: 'Главная' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'ru');
});
