/*
 * Explains that a reset link cannot be used and offers one way on: OK opens the account list for a
 * signed-in member and the sign-in screen for anyone else.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { backButton } from '@/platform/backButton';
import { AppButton } from '@/ui/buttons/AppButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { MessagePage } from '../forms/MessagePage';

/** Shown for a reset link that was already used or has expired. */
export function InvalidRestoreLink() {
  const { t } = useTranslation();
  const { isAuthorized } = useParams('invalidRestoreLink');
  // The back press is bound to exitApp, so it does not go back to a screen that was open before.
  useBackPress(backButton.exitApp);

  return (
    <MessagePage
      sign="search"
      title={t('user-password.invalid-link.title')}
      description={t('user-password.invalid-link.description')}
    >
      <AppButton
        title={t('common.ok')}
        onPress={() => openAboveStart(isAuthorized ? GeneralScreen.accountList : GeneralScreen.auth)}
      />
    </MessagePage>
  );
}
