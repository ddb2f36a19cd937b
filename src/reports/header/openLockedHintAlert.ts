import type { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';

/** Explains why a locked report cannot be changed. */
export function openLockedHintAlert(t: typeof i18n.t) {
  return () =>
    Alert.alert('', t('reports.reportType.lockedHint'), [{ text: t('common.ok') }], { cancelable: true });
}
