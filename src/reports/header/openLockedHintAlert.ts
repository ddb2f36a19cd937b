import type { i18n } from '@/i18n/i18n';
import { tell } from '@/ui/feedback/tell';

/** Explains why a locked report cannot be changed. */
export function openLockedHintAlert(t: typeof i18n.t) {
  return () => tell('', t('reports.reportType.lockedHint'), { cancelable: true });
}
