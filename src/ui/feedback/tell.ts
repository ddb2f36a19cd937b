import { i18n } from '@/i18n/i18n';
import { Alert, type AlertOptions } from '@/platform/Alert';

/** Shows an alert that needs no answer. */
export function tell(title: string, message = '', options?: AlertOptions) {
  Alert.alert(title, message, [{ text: i18n.t('common.ok') }], options);
}
