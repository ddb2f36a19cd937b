/*
 * Takes the editor page that the app gives to its web view and runs it in a real Chromium without
 * a network. The test plays the app's part: it collects what the page posts, waits for READY, then
 * sends START and FOCUS and types. The last CHANGE must hold the edited list.
 */
import { chromium } from '@playwright/test';
import { expect, test } from './fixtures.ts';

/** The page that the app has given to the only web view on the screen. */
const findPage = (views: { name: string; props: Record<string, unknown> }[]) => {
  const source = views.find(({ name }) => name === 'RNCWebView')?.props.newSource;
  return (source as { html?: string } | undefined)?.html;
};

test('edits the texts of a guide without a network', async ({ phone }) => {
  await phone.press('Client Projects');
  await phone.press('Client Projects');
  await phone.press('Solution Guide');
  await expect.poll(() => findPage(phone.views())).toBeDefined();

  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const context = await browser.newContext({ offline: true });
  // What the web view would tell the app.
  const messages: { type: string; html?: string }[] = [];
  // This and the init script must be in place before the page is loaded, because it reports READY
  // through them.
  await context.exposeFunction('tellApp', (message: string) => messages.push(JSON.parse(message)));
  await context.addInitScript(() => {
    const { tellApp } = window as unknown as { tellApp: (message: string) => void };
    Object.assign(window, { ReactNativeWebView: { postMessage: tellApp } });
  });
  const page = await context.newPage();
  await page.setContent(findPage(phone.views())!);
  await expect.poll(() => messages.map(({ type }) => type)).toContain('READY');
  const content = [{ tag: 'ul', attributes: {}, content: [{ tag: 'li', attributes: {}, content: ['Oil'] }] }];
  const start = { type: 'START', content, label: 'Guide', isReadOnly: false };
  for (const message of [start, { type: 'FOCUS', typed: '' }]) {
    await page.evaluate(
      (data) => document.dispatchEvent(new MessageEvent('message', { data })),
      JSON.stringify(message),
    );
  }
  // Enter behind "Oil" starts a second item, which takes the typed word.
  await page.keyboard.press('Enter');
  await page.keyboard.type('Chain');
  // Typing can cause several changes, so the newest is compared until it is complete.
  await expect
    .poll(() => messages.findLast(({ type }) => type === 'CHANGE')?.html)
    .toBe('<ul><li>Oil</li><li>Chain</li></ul>');
  await browser.close();
});
