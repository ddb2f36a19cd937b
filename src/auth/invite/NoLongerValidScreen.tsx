/*
 * Tells that the invitation link no longer works; the OK button and the back press share
 * leaveInvitation, so neither simply returns to an earlier step.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '@/ui/buttons/AppButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { MessagePage } from '../forms/MessagePage';
import { leaveInvitation } from './leaveInvitation';

export function NoLongerValidScreen() {
  const { t } = useTranslation();
  useBackPress(leaveInvitation);
  return (
    <MessagePage sign="search" title={t('user-password.invalid-link.title')}>
      <AppButton title={t('common.ok')} onPress={leaveInvitation} />
    </MessagePage>
  );
}
