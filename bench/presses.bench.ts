import path from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { chooseTable } from '../tests/fixtures.ts';
import { printFigure } from './figures';
import { timeFirstScreen } from './timeFirstScreen';

// How long a member waits from the press to the content, on a middling phone: a processor at a quarter of its speed.

const SLOWDOWN = 4;
const ROUNDS = 7;

/** Rows of the first table, and of the one chosen after it. */
const FIRST_ROW = '[data-testid=grid-row]';
const OTHER_ROW = '[data-testid=grid-row][aria-label="Atlas Language School"]';

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
});
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });

/** Milliseconds from the next click until the selector's element is painted. */
async function timeTo(page: Page, selector: string, press: () => Promise<void>): Promise<number> {
  const shown = page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        let start = Infinity;
        addEventListener('pointerdown', ({ timeStamp }) => (start = timeStamp), {
          capture: true,
          once: true,
        });
        const look = () => {
          const isShown = start !== Infinity && document.querySelector(wanted)?.checkVisibility();
          if (!isShown) requestAnimationFrame(look);
          // A message after the next frame arrives once that frame has been painted.
          else requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
        };
        look();
      }),
    selector,
  );
  await press();
  return shown;
}

const waits: Record<string, number[]> = { 'sign-in': [], table: [], record: [], 'other-table': [] };

for (let round = 0; round < ROUNDS; round++) {
  const firstScreen = { url: platform.url, selector: '[data-testid=email-input]', slowdown: SLOWDOWN };
  waits['sign-in']!.push(await timeFirstScreen(firstScreen));

  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    reducedMotion: 'reduce',
  });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(platform.url);
  await page.getByTestId('email-input').fill('demo@kavroplenx.test');
  await page.getByTestId('password-input').fill('Demo-1234');
  await page.getByTestId('password-input').press('Enter');
  const solution = page.getByText('Client Projects').first();
  await solution.waitFor();
  // A member reads before the next press; meanwhile the later screens load.
  const reading = 3000;
  await page.waitForTimeout(reading);
  waits.table!.push(await timeTo(page, FIRST_ROW, () => solution.click()));
  await page.waitForTimeout(reading);
  const record = '[data-testid=edit-record-modal] [data-testid]';
  waits.record!.push(await timeTo(page, record, () => page.locator(FIRST_ROW).nth(1).click()));
  await page.waitForTimeout(reading);
  await page.goBack();
  await page.waitForTimeout(reading);
  waits['other-table']!.push(await timeTo(page, OTHER_ROW, () => chooseTable(page, 'Clients')));
  await context.close();
}

for (const [name, times] of Object.entries(waits)) {
  const median = times.sort((one, other) => one - other)[Math.floor(times.length / 2)]!;
  printFigure(
    `presses/${name}`,
    Math.round(median),
    'ms from the press to the content, at a quarter of the speed',
  );
}
await browser.close();
await platform.close();
