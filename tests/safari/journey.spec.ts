/*
 * Takes a member from signing in to a saved comment in WebKit. A fixture starts the browser, lends
 * it to the test and closes it afterwards.
 */
import { test as base } from '../fixtures';
import { WebKit } from './WebKit';

const test = base.extend<{ webKit: WebKit }>({
  // oxlint-disable-next-line no-empty-pattern -- Playwright requires an object pattern.
  webKit: async ({}, provide, testInfo) => {
    // If the browser cannot start, skip throws, so the lines below are not reached without a
    // browser.
    const browser = await WebKit.start().catch((error: Error) => {
      const reason = `Skipped in WebKit, which needs webkit2gtk-driver and xvfb: ${error.message}`;
      console.log(reason);
      return testInfo.skip(true, reason);
    });
    await provide(browser!);
    await browser!.close();
  },
});

test('a member signs in with a provider, and types a comment as soon as its text has opened', async ({
  platform,
  webKit,
}) => {
  await webKit.open(platform.url);
  // Cancelling comes first: the sign-in page must still work for a second attempt. Each round goes
  // to the provider's window and back to the one that is left.
  for (const answer of ['Cancel', 'Continue']) {
    await webKit.press('//*[@aria-label="Google"]');
    await webKit.switchWindow(2);
    await webKit.press(`//button[text()="${answer}"]`);
    await webKit.switchWindow(1);
  }

  await webKit.press('//*[text()="Client Projects"]');
  await webKit.press('//*[text()="Annual report"]');
  // Until the record has loaded, the form cannot be used.
  await webKit.see('//*[@data-testid="edit-record-modal"][not(.//*[@inert])]');
  await webKit.press('//*[starts-with(@aria-label, "Comments")]');
  await webKit.press('//*[text()="Got it"]');
  await webKit.press('//*[@data-testid="new-comment"]');
  // Keys go to wherever the focus is, so typing has to wait for the cursor.
  await webKit.seeCursorIn('//*[@data-testid="comment-editor"]//iframe');
  await webKit.type('Typed at once');
  await webKit.press('//*[@data-testid="comment-editor"]//*[text()="Done"]');
  await webKit.see('//*[@data-testid="comments"]//*[text()="Typed at once"]');
});
