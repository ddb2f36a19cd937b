import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { json } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';

export interface Conditions {
  /** How many times slower the processor is than this one. */
  slowdown: number;
  /** Without it, files and answers arrive at once. */
  network?: { megabits: number; latency: number };
}

interface Answer {
  id: number;
  result: { identifier?: string };
}

/** The WebSocket URL for controlling the browser's only page. */
async function findPage(profile: string): Promise<string> {
  for (;;) {
    try {
      const [port] = readFileSync(path.join(profile, 'DevToolsActivePort'), 'utf8').split('\n');
      const response = await fetch(`http://localhost:${port}/json/list`);
      const targets = (await response.json()) as { type: string; webSocketDebuggerUrl: string }[];
      const page = targets.find(({ type }) => type === 'page');
      if (page) return page.webSocketDebuggerUrl;
    } catch {
      // The browser is still starting.
    }
    await wait(100);
  }
}

/** What a visit uses in the page. This runs there too, so it must not use anything from its module. */
function createTools() {
  const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;
  const testId = (id: string) => `[data-testid="${id}"]`;

  /** The time at which the element was painted. */
  const painted = (selector: string) =>
    new Promise<number>((resolve) => {
      const look = () => {
        if (!find(selector)?.checkVisibility()) requestAnimationFrame(look);
        // The frame is painted when its callbacks have run, and before the next timer.
        else setTimeout(() => resolve(performance.now()));
      };
      requestAnimationFrame(look);
    });

  return {
    find,
    testId,
    painted,
    /** The milliseconds from the press to the content. */
    press: async (element: HTMLElement, content: string) => {
      const start = performance.now();
      element.click();
      return (await painted(content)) - start;
    },
    type: (selector: string, text: string) => {
      find(selector).focus();
      document.execCommand('insertText', false, text);
    },
    /** A member reads before the next press; meanwhile the later screens load. */
    read: () => new Promise((resolve) => setTimeout(resolve, 3000)),
  };
}

export type Tools = ReturnType<typeof createTools>;

/**
 * Starts a new browser without a cache, on a phone's screen.
 *
 * This does without Playwright, because that inspects the scripts: Chrome then parses parts of them again for each
 * error that they create, which takes up to a third of the time to the first screen.
 */
export async function startPhone() {
  const profile = mkdtempSync(path.join(tmpdir(), 'visit-'));
  const options = ['--headless', '--disable-gpu', '--no-first-run', '--disable-background-networking'];
  if (process.getuid?.() === 0) options.push('--no-sandbox');
  const browser = spawn(
    process.env.CHROMIUM || '/usr/bin/chromium',
    [
      ...options,
      '--force-prefers-reduced-motion',
      '--remote-debugging-port=0',
      `--user-data-dir=${profile}`,
      'about:blank',
    ],
    { stdio: 'ignore' },
  );
  const closed = once(browser, 'close');
  const reports = createServer().listen(0);
  const page = new WebSocket(await findPage(profile));
  await once(page, 'open');

  let sent = 0;
  const send = (method: string, params = {}) => {
    const id = ++sent;
    page.send(JSON.stringify({ id, method, params }));
    return new Promise<Answer['result']>((resolve) => {
      const read = ({ data }: MessageEvent) => {
        const answer = JSON.parse(String(data)) as Answer;
        if (answer.id !== id) return;
        page.removeEventListener('message', read);
        resolve(answer.result);
      };
      page.addEventListener('message', read);
    });
  };
  await send('Page.enable');
  await send('Network.enable');
  await send('Emulation.setDeviceMetricsOverride', {
    width: 390,
    height: 844,
    deviceScaleFactor: 1,
    mobile: false,
  });
  // A new browser is busy for a moment.
  await wait(1000);

  return {
    /**
     * Loads the URL and returns what `visit` does. That function runs in the page, from the start of its load, so it
     * must not use anything from its module.
     */
    async visit<Result>(
      url: string,
      { slowdown, network }: Conditions,
      visit: (tools: Tools) => Promise<Result>,
    ): Promise<Result> {
      const { port } = reports.address() as AddressInfo;
      const source = `(${visit.toString()})((${createTools.toString()})())
        .then((result) => ({ result }), (error) => ({ error: String(error) }))
        .then((answer) => navigator.sendBeacon('http://localhost:${port}/', JSON.stringify(answer)))`;
      const throughput = network ? (network.megabits * 1e6) / 8 : -1;
      await send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      await send('Network.emulateNetworkConditions', {
        offline: false,
        latency: network?.latency ?? 0,
        downloadThroughput: throughput,
        uploadThroughput: throughput,
      });
      const { identifier } = await send('Page.addScriptToEvaluateOnNewDocument', { source });
      void send('Page.navigate', { url });
      const [request, response] = (await once(reports, 'request')) as [IncomingMessage, ServerResponse];
      const { result, error } = (await json(request)) as { result: Result; error?: string };
      response.end();
      await send('Page.removeScriptToEvaluateOnNewDocument', { identifier });
      if (error) throw new Error(error);
      return result;
    },

    /** Forgets the files that the browser has kept, as after a new version of the app. */
    forgetFiles: () => send('Network.clearBrowserCache'),

    async close() {
      browser.kill();
      await closed;
      reports.close();
      rmSync(profile, { recursive: true, force: true });
    },
  };
}
