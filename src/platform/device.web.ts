import app from '../../app.json';
import { settings } from './settings';

/** The narrowest window, and the smallest side of a touch screen, with room for the tablet layout. */
const SMALLEST_TABLET_SIDE = 600;

function windowSize() {
  return { width: globalThis.innerWidth ?? 0, height: globalThis.innerHeight ?? 0 };
}

/** A browser counts as an Android device. */
export const isIOS: boolean = false;
export const isAndroid: boolean = true;
export const hasNotch: boolean = false;

/**
 * Whether the window has room for the tablet layout now; components call `useIsTablet`. A laptop's window is
 * often low, so the height counts only on touch screens. There the screen decides, not the window: the
 * on-screen keyboard makes the window lower.
 */
export function getIsTablet(): boolean {
  if (windowSize().width < SMALLEST_TABLET_SIDE) return false;
  if (!globalThis.matchMedia?.('(pointer: coarse)').matches) return true;
  return Math.min(globalThis.screen.width, globalThis.screen.height) >= SMALLEST_TABLET_SIDE;
}

function isLandscapeNow(): boolean {
  return windowSize().width > windowSize().height;
}

/** The orientation when the app was launched; `getLandscape` returns the current one. */
export const isLandscape: boolean = isLandscapeNow();

export async function getLandscape(): Promise<boolean> {
  return isLandscapeNow();
}

export const appVersion: string = app.expo.version;
export const bundle: string = app.expo.android.package;
export const iosAppId: string = settings.iosAppId;
/** Empty: browsers send their own header. */
export const userAgent: string = '';
