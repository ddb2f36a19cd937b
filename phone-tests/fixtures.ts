import { globSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { expect, PASSWORD, test as base } from '../tests/fixtures.ts';
import type { DeviceOptions } from './device/Device.ts';
import { Phone } from './Phone.ts';

const bundles = fileURLToPath(new URL('../build/bundles/_expo/static/js/', import.meta.url));

/** An ordinary phone of each system. Android's has a bar with three buttons. */
const phones = {
  android: { width: 390, height: 844, insets: { top: 48, right: 0, bottom: 48, left: 0 }, keyboard: 324 },
  ios: { width: 393, height: 852, insets: { top: 59, right: 0, bottom: 34, left: 0 }, keyboard: 336 },
};

/** The smallest that members use. */
const smallPhone = {
  width: 360,
  height: 640,
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
  keyboard: 300,
};

interface Fixtures {
  fontScale: number;
  isSmall: boolean;
  /** A phone with the app signed in, connected to a platform of its own. */
  phone: Phone;
}

export const test = base.extend<Fixtures>({
  fontScale: [1, { option: true }],
  isSmall: [false, { option: true }],

  phone: async ({ fontScale, isSmall, platform }, provide, { project }) => {
    const os = project.name as DeviceOptions['os'];
    const [bundle] = globSync(`${os}/*.js`, { cwd: bundles });
    const phone = new Phone(`${bundles}${bundle}`, {
      os,
      ...(isSmall ? smallPhone : phones[os]),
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
