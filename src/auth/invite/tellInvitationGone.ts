import { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';

export function tellInvitationGone(): void {
  Alert.alert(i18n.t('user-password.invalid-link.title'), '', [{ text: i18n.t('common.ok') }], {
    cancelable: true,
  });
}
