import { localFlags } from './localFlags';
import { pageStorage } from './pageStorage';
import { settings } from './settings';

/** Flags in this entry of the browser's storage override those of the build. */
const BROWSER_ENTRY = 'feature-flags';

export const flags = localFlags(
  () => settings.featureFlags,
  () => pageStorage('localStorage').getItem(BROWSER_ENTRY) ?? '{}',
);
