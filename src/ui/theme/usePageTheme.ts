import type { Theme } from './Theme';

/** Only a web page has colours outside of the app's own views. */
export function usePageTheme(_theme: Theme): void {}
