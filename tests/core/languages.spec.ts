import { expect, homeTab, test } from '../fixtures';

test.use({ locale: 'ru-RU' });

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
