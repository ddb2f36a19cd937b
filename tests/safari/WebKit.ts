import { spawn } from 'node:child_process';
import { setTimeout as delay } from 'node:timers/promises';

/** How long to wait for what should appear, in milliseconds. */
const PATIENCE = 20_000;
/** The key under which WebDriver sends the id of an element. */
const ELEMENT = 'element-6066-11e4-a52e-4f735466cecf';

/** Tries again until it succeeds, as a person would. */
async function retry<Answer>(attempt: () => Promise<Answer>): Promise<Answer> {
  const end = Date.now() + PATIENCE;
  for (;;) {
    try {
      return await attempt();
    } catch (error) {
      if (Date.now() > end) throw error;
      await delay(100);
    }
  }
}

/** WebKit, the engine of Safari, on a display of its own, controlled over WebDriver. Elements are found by XPath. */
export class WebKit {
  #address = '';
  #window = '';
  #stop = () => {};

  /** Fails if a program is not installed. */
  static async start(): Promise<WebKit> {
    const browser = new WebKit();
    const port = 20_000 + (process.pid % 20_000); // Each worker has its own.
    const driver = spawn('xvfb-run', ['-a', 'WebKitWebDriver', `--port=${port}`], {
      detached: true,
      // Here are the settings of its window system.
      env: { ...process.env, XDG_CONFIG_HOME: import.meta.dirname },
    });
    const end = new Promise<never>((_resolve, reject) => {
      driver.once('error', reject);
      driver.once('exit', (code) => reject(new Error(`WebKitWebDriver has ended with ${code}`)));
    });
    browser.#stop = () => {
      try {
        // The display, the driver and the browser are one group of processes.
        process.kill(-driver.pid!);
      } catch {
        // They have ended, or never started.
      }
    };
    browser.#address = `http://127.0.0.1:${port}`;
    try {
      await Promise.race([end, retry(() => browser.#send('GET', '/status'))]);
      const session = { capabilities: {} };
      const { sessionId } = await browser.#send<{ sessionId: string }>('POST', '/session', session);
      browser.#address += `/session/${sessionId}`;
      browser.#window = await browser.#send('GET', '/window');
      return browser;
    } catch (error) {
      browser.#stop();
      throw error;
    }
  }

  async #send<Value>(method: string, path: string, body?: object): Promise<Value> {
    const answer = await fetch(this.#address + path, { method, body: body && JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: Value & { error?: string } };
    if (!answer.ok) throw new Error(`${value.error}: ${path} ${JSON.stringify(body)}`);
    return value;
  }

  #find = (xpath: string) =>
    this.#send<{ [ELEMENT]: string }>('POST', '/element', { using: 'xpath', value: xpath });

  open = (url: string) => this.#send('POST', '/url', { url });

  /** Waits for an element that can be pressed, and presses it. */
  press(xpath: string) {
    return retry(async () => {
      const element = await this.#find(xpath);
      await this.#send('POST', `/element/${element[ELEMENT]}/click`, {});
    });
  }

  /** Waits for an element. */
  see = (xpath: string) => retry(() => this.#find(xpath));

  /** Waits until the cursor is in a text of an embedded page. */
  async seeCursorIn(frame: string) {
    const script = 'return document.hasFocus() && document.activeElement.isContentEditable';
    await retry(async () => {
      await this.#send('POST', '/frame', { id: await this.#find(frame) });
      const isThere = await this.#send('POST', '/execute/sync', { script, args: [] });
      await this.#send('POST', '/frame', { id: null });
      if (!isThere) throw new Error('The cursor is not in the text');
    });
  }

  /** Types to where the focus is. */
  type(text: string) {
    const actions = [...text].flatMap((value) => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ]);
    return this.#send('POST', '/actions', { actions: [{ type: 'key', id: 'keyboard', actions }] });
  }

  /** Waits until there are as many windows, and goes on in another one than before. */
  switchWindow(count: number) {
    return retry(async () => {
      const windows = await this.#send<string[]>('GET', '/window/handles');
      if (windows.length !== count) throw new Error(`There are ${windows.length} windows`);
      this.#window = windows.find((handle) => handle !== this.#window)!;
      await this.#send('POST', '/window', { handle: this.#window });
    });
  }

  async close(): Promise<void> {
    await this.#send('DELETE', '').catch(() => {});
    this.#stop();
  }
}
