import type { AppWindow, DeviceOptions } from './device/Device.ts';

const bars = (top: number, right: number, bottom: number, left: number) => ({ top, right, bottom, left });

/** Android's phone has a bar with three buttons, which stays at the same end when the phone is turned. */
const phone = {
  android: { width: 390, height: 844, insets: bars(48, 0, 48, 0), keyboard: 324 },
  ios: { width: 393, height: 852, insets: bars(59, 0, 34, 0), keyboard: 336 },
};
const phoneOnItsSide = {
  android: { width: 844, height: 390, insets: bars(24, 48, 0, 48), keyboard: 230 },
  ios: { width: 852, height: 393, insets: bars(0, 59, 21, 59), keyboard: 209 },
};
/** The smallest that members use. */
const smallPhone = { width: 360, height: 640, insets: bars(24, 0, 24, 0), keyboard: 300 };
const tablet = { width: 1024, height: 768, insets: bars(24, 0, 20, 0), keyboard: 380 };
/** A third of a tablet's screen. */
const splitTablet = { width: 320, height: 1000, insets: bars(24, 0, 20, 0), keyboard: 400 };

/** The windows in which the app is tested. */
export const windows = {
  phone,
  phoneOnItsSide,
  smallPhone: { android: smallPhone, ios: smallPhone },
  tablet: { android: tablet, ios: tablet },
  splitTablet: { android: splitTablet, ios: splitTablet },
} satisfies Record<string, Record<DeviceOptions['os'], AppWindow>>;

export type WindowName = keyof typeof windows;
