/*
 * Checks what changes, and what must not, when a member signs out, switches workspace or goes
 * back. Traces on the device are found by turning the browser's storage into one string and
 * searching it. Where a second workspace or a view from outside is needed, a TestMember acts on
 * the platform beside the page. Slow answers are prepared before the press that causes them, so
 * that the page moves on while a request is still open.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, finishLoading, homeTab, test } from '../fixtures';

/** All data in the browser's storage, as one string. */
function storedTexts(page: Page) {
  // The whole function runs inside the page, because only there the storage of the app's origin
  // can be reached. It must not use variables from the test.
  return page.evaluate(async () => {
    const databases = await indexedDB.databases();
    const contents = await Promise.all(
      databases.map(
        ({ name = '' }) =>
          new Promise<unknown[]>((resolve, reject) => {
            const request = indexedDB.open(name);
            request.onerror = () => reject(request.error);
            request.onsuccess = async () => {
              const database = request.result;
              const stores = [...database.objectStoreNames];
              const keys = stores.map(
                (store) =>
                  new Promise<unknown>((done) => {
                    // From IndexedDB the keys are read and not the values, so a text is found
                    // there only if it is part of a key.
                    const all = database.transaction(store).objectStore(store).getAllKeys();
                    all.onsuccess = () => done(all.result);
                  }),
              );
              resolve(await Promise.all(keys));
              // An open connection would hold up the app if it deletes the database on sign-out,
              // so it is closed as soon as the keys are there.
              database.close();
            };
          }),
      ),
    );
    // Spreading copies the entries of both storages into plain objects, which JSON can write.
    // Cookies marked HttpOnly are not visible to `document.cookie` and are not covered.
    return JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie, contents]);
  });
}

test('sign-out leaves nothing of the member behind, however slow the service', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await page.getByText('Client Projects').click();
  await page.goBack();
  // This shows that the search does find a token while somebody is signed in. Without it, the
  // check after the sign-out could pass on a search that sees nothing.
  expect(await storedTexts(page)).toContain('access-token');

  // Revoking the tokens takes 20 seconds here, but the indicator has to be gone within 4. The
  // sign-out therefore cannot wait for the answer.
  await platform.control('next', { path: 'oauth2/revoke', delay: 20_000 });
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Logout').first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByTestId('email-input')).toBeVisible();
  await expect(page.getByTestId('loading-indicator')).toHaveCount(0, { timeout: 4000 });
  // The search ignores upper and lower case and covers the token, the workspace, the member's
  // address and the visited places.
  expect(await storedTexts(page)).not.toMatch(/token|northstar|demo@|accountId|History/i);
  await page.reload();
  await expect(page.getByTestId('email-input')).toBeVisible();
});

test('a member of several workspaces chooses one, and later another', async ({ page, platform, logIn }) => {
  await page.goto(platform.url);
  await logIn(page, 'several@kavroplenx.test');
  await page.getByText('Harbor Foods').click();
  await expect(homeTab(page)).toBeVisible();

  await page.getByText('Harbor Foods').click();
  const chooser = page.getByTestId('choose-account');
  await expect(chooser.getByRole('radio', { checked: true })).toContainText('Harbor Foods');
  await chooser.getByText('Meadow School').click();
  // This workspace asks for a new password, which can be postponed.
  await expect(page.getByText('Password Change Required.')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  // Cancelling returns to the choice instead of entering the workspace. The same one is chosen
  // again to try the other way out, Skip for now.
  await page.getByText('Meadow School').click();
  await page.getByRole('button', { name: 'Skip for now' }).click();
  await expect(homeTab(page)).toBeVisible();
  await expect(page.getByText('Meadow School')).toBeVisible();
});

test('each tab stays in its own workspace', async ({ context, page, platform, signIn }) => {
  const demo = await TestMember.signedIn(platform);
  // The second workspace is made before the page signs in, so that it is already among those to
  // choose from.
  await demo.register('accounts.Account/CreateAccount', { name: 'Side Project' });
  await signIn(page);
  const other = await context.newPage();
  await other.goto(platform.url);
  await other.getByText('Northstar Studio').click();
  await platform.control('next', { path: 'users/check_auth/', status: 500 });
  await other.getByTestId('choose-account').getByText('Side Project').click();
  // The first attempt to enter fails on purpose. The tab must come back to the choice, where the
  // second press succeeds.
  await other.getByRole('alertdialog').getByRole('button').click();
  await other.getByText('Side Project').click();
  await expect(other.getByText('Your solutions will be shown here')).toBeVisible();
  await other.reload();
  await expect(other.getByText('Your solutions will be shown here')).toBeVisible();

  // The other tab has switched and reloaded by now. Rows in this one show that it still asks for
  // the data of Northstar Studio.
  await page.getByText('Client Projects').click();
  await expect(page.getByTestId('grid-row').first()).toBeVisible();
});

test('a change that is still being saved is not lost on the way to another workspace', async ({
  page,
  platform,
  signIn,
}) => {
  const demo = await TestMember.signedIn(platform);
  await demo.register('accounts.Account/CreateAccount', { name: 'Side Project' });
  // The favourites are compared as text, so it does not matter which entry the press adds or
  // removes. Any difference counts as saved.
  const starred = async () => JSON.stringify(await demo.get('favorites/user-favorites/'));
  const before = await starred();
  await signIn(page);
  await finishLoading(page);
  // Reading the favourites is held for 1.5 seconds, so the switch to the other workspace happens
  // while the press on the star is still being dealt with.
  await platform.control('next', { method: 'GET', path: 'favorites/', delay: 1500 });
  await page.getByTestId('add-to-stared').nth(2).click();
  await page.getByText('Northstar Studio').click();
  await page.getByTestId('choose-account').getByText('Side Project').click();
  await expect(page.getByText('Your solutions will be shown here')).toBeVisible();
  // The question goes to the platform and not to the page, which has left that workspace. Polling
  // allows for the change to arrive after the switch.
  await expect.poll(starred).not.toBe(before);
});

test("the browser's back button works like a phone's", async ({ page, platform, signIn }) => {
  await page.goto(platform.url);
  await page.getByText('Forgot?').click();
  await page.getByPlaceholder('Enter your email address').fill('someone@example.com');
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  // Going back closes the view for the forgotten password and stays within the app, so the address
  // is still the root.
  expect(page.url()).toBe(`${platform.url}/`);

  await signIn(page);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.goBack();
  await expect(homeTab(page)).toHaveAttribute('aria-selected', 'true');
});
