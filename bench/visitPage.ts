import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { json } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';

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

/**
 * Opens the URL on a phone's screen, in a new browser without a cache, and returns what `visit` does. That function
 * runs in the page, from the start of its load, so it must not use anything from its module.
 *
 * This does without Playwright, because that inspects the scripts: Chrome then parses parts of them again for each
 * error that they create, which takes up to a third of the time to the first screen.
 *
 * @param slowdown how many times slower the processor is than this one
 */
export async function visitPage<Result>(
  url: string,
  slowdown: number,
  visit: () => Promise<Result>,
): Promise<Result> {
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
  try {
    const page = new WebSocket(await findPage(profile));
    await once(page, 'open');
    // A new browser is busy for a moment.
    await wait(1000);
    const { port } = reports.address() as AddressInfo;
    const source = `(${visit.toString()})()
      .then((result) => ({ result }), (error) => ({ error: String(error) }))
      .then((answer) => navigator.sendBeacon('http://localhost:${port}/', JSON.stringify(answer)))`;
    const commands = [
      ['Page.enable', {}],
      ['Page.addScriptToEvaluateOnNewDocument', { source }],
      [
        'Emulation.setDeviceMetricsOverride',
        { width: 390, height: 844, deviceScaleFactor: 1, mobile: false },
      ],
      ['Emulation.setCPUThrottlingRate', { rate: slowdown }],
      ['Page.navigate', { url }],
    ] as const;
    commands.forEach(([method, params], id) => page.send(JSON.stringify({ id, method, params })));
    const [request, response] = (await once(reports, 'request')) as [IncomingMessage, ServerResponse];
    const { result, error } = (await json(request)) as { result: Result; error?: string };
    response.end();
    if (error) throw new Error(error);
    return result;
  } finally {
    browser.kill();
    await closed;
    reports.close();
    rmSync(profile, { recursive: true, force: true });
  }
}
