import { localFlags } from './localFlags';
import { settings } from './settings';

/** A browser may carry flags of its own in this entry, which win over those of the build. */
const BROWSER_ENTRY = 'feature-flags';

export const flags = localFlags(
  () => settings.featureFlags,
  () => globalThis.localStorage?.getItem(BROWSER_ENTRY) ?? '{}',
);
