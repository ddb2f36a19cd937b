import { useSyncExternalStore } from 'react';
import { i18n } from './i18n';

/** The translate function for components, which re-render when the language changes. */
export function useTranslation() {
  const t = useSyncExternalStore(i18n.subscribe, i18n.getTranslate, i18n.getTranslate);
  return { t, i18n };
}
