import type { Theme } from './Theme';

/** Only a browser's page has colours of its own beside the app's. */
export function usePageTheme(_theme: Theme): void {}
