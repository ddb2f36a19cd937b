import { fileURLToPath } from 'node:url';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';

interface PlatformFixture {
  url: string;
  /** Simulates a failure or a change by another member, or returns e-mails: see "Simulating failures" in its README. */
  control: <Answer = unknown>(command: string, body?: object) => Promise<Answer>;
}

export const PASSWORD = 'Demo-1234';

interface Fixtures {
  /** With `test.use({ seedRecords: 10_000 })` the first solution has an application "Large table" of that size. */
  seedRecords: number;
  /** A platform for this test only, freshly seeded. */
  platform: PlatformFixture;
  /** Fills in and submits the sign-in form. */
  logIn: (page: Page, email: string, password?: string) => Promise<void>;
  /** Opens the app and signs in, by default as the demo member, until the home tabs are visible. */
  signIn: (page: Page, email?: string) => Promise<void>;
}

export const test = base.extend<Fixtures>({
  seedRecords: [0, { option: true }],

  platform: async ({ seedRecords }, provide) => {
    const pageFolder = process.env.PAGE_FOLDER || fileURLToPath(new URL('../dist', import.meta.url));
    const running = await startPlatform({ port: 0, pageFolder, seedRecords, testControls: true });
    await provide({
      url: running.url,
      control: async (command, body = {}) => {
        const answer = await fetch(`${running.url}/__test__/${command}`, {
          method: 'POST',
          headers: { 'content-type': 'application/json' },
          body: JSON.stringify(body),
        });
        if (!answer.ok) throw new Error(`The platform does not know "${command}", or has refused it`);
        return answer.json();
      },
    });
    await running.close();
  },

  // oxlint-disable-next-line no-empty-pattern -- Playwright requires an object pattern.
  logIn: async ({}, provide) => {
    await provide(async (page, email, password = PASSWORD) => {
      await page.getByTestId('email-input').fill(email);
      const passwordInput = page.getByTestId('password-input');
      // Unlike "fill", a click waits for a sheet that is still closing, which would take the key.
      await passwordInput.click();
      await passwordInput.fill(password);
      await passwordInput.press('Enter');
    });
  },

  signIn: async ({ platform, logIn }, provide) => {
    await provide(async (page, email = 'demo@kavroplenx.test') => {
      await page.goto(platform.url);
      await logIn(page, email);
      await homeTab(page).waitFor();
    });
  },
});

/** The "Home" tab, which is visible once a workspace is open. */
export function homeTab(page: Page) {
  return page.getByRole('tab', { name: 'Home' });
}

/** Waits until the page has sent no request for a while: Home can be used before all has loaded. */
export async function finishLoading(page: Page) {
  let last = Date.now();
  const note = () => void (last = Date.now());
  page.on('request', note).on('response', note);
  while (Date.now() - last < 700) await page.waitForTimeout(100);
  page.off('request', note).off('response', note);
}

/** Presses what closes its sheet, and waits until the sheet is gone: while it is closing, it still takes the next key. */
export async function pressToClose(item: Locator) {
  const sheet = await item.locator('xpath=ancestor::*[@aria-modal="true"][1]').elementHandle();
  await item.click();
  await sheet!.waitForElementState('hidden');
}

/** Waits until nothing is being saved any more: after a failure, the app still looks whether all is saved. */
export const finishSaving = (page: Page) => expect(page.getByTestId('logo-spinner')).toHaveCount(0);

/** The platform carries out the next request to this address, but its answer is lost. */
export async function loseAnswer(page: Page, address: RegExp) {
  await page.route(
    address,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
}

/** Keeps the answers from this address back until the returned function is called. */
export async function holdAnswer(page: Page, address: string) {
  let send = () => {};
  const isWanted = new Promise<void>((resolve) => (send = resolve));
  await page.route(address, (route) => isWanted.then(() => route.continue()));
  return () => send();
}

/** Presses until the button is gone: after a lost answer, the app may have found out by itself that all is saved. */
export async function pressUntilGone(button: Locator) {
  await expect(async () => {
    if (await button.isVisible()) await button.click({ timeout: 1000 });
    await expect(button).toBeHidden({ timeout: 1000 });
  }).toPass();
}

/** Closes the explanation that is shown when a screen is opened for the first time. */
export const closeExplanation = (page: Page) => pressToClose(page.getByText('Got it'));

/** Closes every such explanation, once it gets in the way. */
export async function closeExplanations(page: Page) {
  const explanation = page.getByText('Got it');
  await page.addLocatorHandler(explanation, () => explanation.click());
}

/** Searches a list, and waits until a row that does not match is gone: until then, the rows may still move. */
export async function searchList(input: Locator, text: string, otherRow: Locator) {
  await otherRow.first().waitFor();
  await input.fill(text);
  await expect(otherRow).toHaveCount(0);
}

/** Opens the first solution from Home, unless a reload has come back to it. */
export async function openSolution(page: Page) {
  if (!page.url().includes('/solution/')) await page.getByText('Client Projects').first().click();
}

/** Opens the menu of the open solution. Its name is a button once the member's rights have loaded. */
export async function openSolutionMenu(page: Page) {
  await page
    .getByRole('button')
    .filter({ has: page.getByTestId('header-title') })
    .last()
    .click();
  return page.getByTestId('solution-menu');
}

/**
 * Selects an application in a solution's tab bar. Waits until it is enabled: it is disabled while another one loads.
 */
export function chooseTable(page: Page, name: string) {
  return page.getByTestId('footer-application').filter({ hasText: name }).click();
}

export { expect };
