/*
 * Shows the invalid-link title as a cancelable alert, also callable outside React components.
 */
import { i18n } from '@/i18n/i18n';
import { tell } from '@/ui/feedback/tell';

export function tellInvitationGone(): void {
  tell(i18n.t('user-password.invalid-link.title'), '', { cancelable: true });
}
