/*
 * Starts the built app for the Playwright project's system, signs the demo member in and hands the
 * phone to the test. Tests change `window` and `fontScale` through `test.use`. After the test, the
 * screen it ended on is inspected, the phone is closed and its faults must be empty, so a test
 * that provokes one has to clear `phone.faults` itself.
 */
import { globSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { expect, PASSWORD, test as base } from '../tests/fixtures.ts';
import type { DeviceOptions } from './device/Device.ts';
import { Phone } from './Phone.ts';
import { type WindowName, windows } from './windows.ts';

const bundles = fileURLToPath(new URL('../build/bundles/_expo/static/js/', import.meta.url));

interface Fixtures {
  fontScale: number;
  window: WindowName;
  /** A phone with the app signed in, connected to a platform of its own. */
  phone: Phone;
}

export const test = base.extend<Fixtures>({
  fontScale: [1, { option: true }],
  window: ['phone', { option: true }],

  phone: async ({ fontScale, window, platform }, provide, { project }) => {
    const os = project.name as DeviceOptions['os'];
    // The app must be built first: without a match `bundle` is undefined.
    const [bundle] = globSync(`${os}/*.js`, { cwd: bundles });
    const phone = new Phone(`${bundles}${bundle}`, {
      os,
      ...windows[window][os],
      isTablet: window === 'tablet' || window === 'splitTablet',
      fontScale,
      platform: platform.url,
    });
    await phone.type('Email', 'demo@kavroplenx.test');
    await phone.type('Password', PASSWORD);
    await phone.press('Log in');
    await phone.see('Client Projects');
    await provide(phone);
    await phone.inspect();
    phone.close();
    expect([...phone.faults]).toEqual([]);
  },
});

export { expect } from '../tests/fixtures.ts';
