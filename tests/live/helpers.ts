import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';

interface Named {
  id: string;
  name: string;
}

/** Collects the WebSocket messages that the page sends from now on. */
export function watchSentFrames(page: Page) {
  const frames: string[] = [];
  page.on('websocket', (socket) => socket.on('framesent', ({ payload }) => frames.push(String(payload))));
  return {
    frames,
    /** Waits for the subscription to a channel, of which the beginning is enough, and returns its name. */
    async subscribedTo(channel: string): Promise<string> {
      for (;;) {
        const name = new RegExp(`"(${channel}[^"]*)"`).exec(frames.join())?.[1];
        if (name) return name;
        await page.waitForTimeout(50);
      }
    },
  };
}

/** Puts a record at the top of a table that is sorted by its due date. */
export const onTop = { due_date: { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } } };

export async function signOut(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Logout').click();
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByTestId('email-input').waitFor();
}

/** Another administrator who works in the same workspace. */
export async function colleagueAt(url: string, email = 'priya.raman@kavroplenx.test') {
  const member = await TestMember.signedIn({ url }, email);
  const find = async (path: string, name: string): Promise<Named> => {
    const items: Named[] = await member.get(path);
    const item = items.find((candidate) => candidate.name === name);
    if (!item) throw new Error(`There is no "${name}"`);
    return item;
  };
  return {
    solution: (name: string) => find('solutions/', name),
    table: (name: string) => find('applications/', name),
    /** Sends a request and returns the response; an error fails the test. */
    async send<Answer = { id: string }>(method: string, path: string, body?: object): Promise<Answer> {
      const reply = await member.rest(method, path, body);
      if (reply.status >= 400) throw new Error(`${method} ${path}: ${JSON.stringify(reply.body)}`);
      return reply.body;
    },
  };
}
