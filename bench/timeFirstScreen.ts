import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

interface FirstScreen {
  url: string;
  /** Matches an element of the first screen. */
  selector: string;
  /** How many times slower the processor is than this one. */
  slowdown: number;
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

/** Runs in the page: sends the time at which the element was painted. */
function watch(selector: string, reportUrl: string): void {
  const look = () => {
    if (!document.querySelector(selector)?.checkVisibility()) requestAnimationFrame(look);
    else
      requestAnimationFrame(() => setTimeout(() => navigator.sendBeacon(reportUrl, `${performance.now()}`)));
  };
  look();
}

/**
 * Milliseconds from the start of the page's load until the element is painted, in a new browser without a cache. Not
 * with Playwright: it inspects the scripts, and Chrome then parses parts of them again for each error they create.
 */
export async function timeFirstScreen({ url, selector, slowdown }: FirstScreen): Promise<number> {
  const profile = mkdtempSync(path.join(tmpdir(), 'first-screen-'));
  const options = ['--headless', '--disable-gpu', '--no-first-run', '--disable-background-networking'];
  if (process.getuid?.() === 0) options.push('--no-sandbox');
  const browser = spawn(
    process.env.CHROMIUM || '/usr/bin/chromium',
    [...options, '--remote-debugging-port=0', `--user-data-dir=${profile}`, 'about:blank'],
    { stdio: 'ignore' },
  );
  const closed = new Promise((resolve) => browser.once('close', resolve));
  let finish = (_time: number) => {};
  const time = new Promise<number>((resolve) => (finish = resolve));
  const reports = createServer(async (request, response) => {
    const parts = await request.toArray();
    response.end();
    finish(Number(Buffer.concat(parts).toString()));
  }).listen(0);
  try {
    const page = new WebSocket(await findPage(profile));
    await new Promise((resolve) => page.addEventListener('open', resolve));
    // A new browser is busy for a moment.
    await wait(1000);
    const reportUrl = `http://localhost:${(reports.address() as AddressInfo).port}/`;
    const commands = [
      ['Page.enable', {}],
      [
        'Page.addScriptToEvaluateOnNewDocument',
        { source: `(${watch.toString()})(${JSON.stringify(selector)}, ${JSON.stringify(reportUrl)})` },
      ],
      [
        'Emulation.setDeviceMetricsOverride',
        { width: 390, height: 844, deviceScaleFactor: 1, mobile: false },
      ],
      ['Emulation.setCPUThrottlingRate', { rate: slowdown }],
      ['Page.navigate', { url }],
    ] as const;
    commands.forEach(([method, params], id) => page.send(JSON.stringify({ id, method, params })));
    return await time;
  } finally {
    browser.kill();
    await closed;
    reports.close();
    rmSync(profile, { recursive: true, force: true });
  }
}
