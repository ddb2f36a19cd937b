import app from '../../app.json';
import { settings } from './settings';

const SMALLEST_TABLET_SIDE = 600;

function windowSize() {
  return { width: globalThis.innerWidth ?? 0, height: globalThis.innerHeight ?? 0 };
}

/** A browser counts as an Android device. */
export const isIOS: boolean = false;
export const isAndroid: boolean = true;
export const isTablet: boolean = Math.min(windowSize().width, windowSize().height) >= SMALLEST_TABLET_SIDE;
export const hasNotch: boolean = false;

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
