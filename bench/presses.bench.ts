import path from 'node:path';
import { startPlatform } from '../local-platform/startPlatform.ts';
import { printFigure } from './figures';
import { visitPage } from './visitPage';

// How long a member waits from the press to the content, on a middling phone: a processor at a quarter of its speed.

const SLOWDOWN = 4;
const ROUNDS = 7;

/** Signs in, opens a table, a record and another table; returns the milliseconds that each took. */
async function visit() {
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  // A member reads before the next press; meanwhile the later screens load.
  const read = () => wait(3000);
  const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;
  const testId = (id: string) => `[data-testid="${id}"]`;

  /** The time at which the element was painted. */
  const painted = (selector: string) =>
    new Promise<number>((resolve) => {
      const look = () => {
        if (!find(selector)?.checkVisibility()) requestAnimationFrame(look);
        // A timer after the next frame runs once that frame has been painted.
        else requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
      };
      look();
    });
  const press = async (element: HTMLElement, content: string) => {
    const start = performance.now();
    element.click();
    return (await painted(content)) - start;
  };
  const type = (selector: string, text: string) => {
    find(selector).focus();
    document.execCommand('insertText', false, text);
  };

  const signIn = await painted(testId('email-input'));
  await read();
  type(testId('email-input'), 'demo@kavroplenx.test');
  type(testId('password-input'), 'Demo-1234');
  const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true });
  find(testId('password-input')).dispatchEvent(enter);
  const solution = testId('solution-itemClient Projects');
  await painted(solution);
  await read();
  const table = await press(find(solution), testId('grid-row'));
  await read();
  const secondRow = document.querySelectorAll<HTMLElement>(testId('grid-row'))[1]!;
  const record = await press(secondRow, `${testId('edit-record-modal')} [data-testid]`);
  await read();
  history.back();
  await read();
  const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')];
  const clients = tabs.find((tab) => tab.textContent === 'Clients')!;
  const otherTable = await press(clients, `${testId('grid-row')}[aria-label="Atlas Language School"]`);
  return { 'sign-in': signIn, table, record, 'other-table': otherTable };
}

const platform = await startPlatform({
  port: 0,
  pageFolder: process.env.PAGE_FOLDER || path.resolve('dist'),
});
const rounds: Awaited<ReturnType<typeof visit>>[] = [];
for (let round = 0; round < ROUNDS; round++) rounds.push(await visitPage(platform.url, SLOWDOWN, visit));

for (const name of ['sign-in', 'table', 'record', 'other-table'] as const) {
  const times = rounds.map((waits) => waits[name]).sort((one, other) => one - other);
  printFigure(
    `presses/${name}`,
    Math.round(times[Math.floor(ROUNDS / 2)]!),
    'ms from the press to the content, at a quarter of the speed',
  );
}
await platform.close();
