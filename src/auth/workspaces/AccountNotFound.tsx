/*
 * Offers two ways on when a load has found no workspace: proposing one, or signing out. The
 * proposal runs inside `withBusy`, and its rejection is caught within that callback by
 * `tellFailure`, so the busy work ends normally and no rejection is left unhandled.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { signOut } from '@/navigation/signOut';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { LoginButton } from '../forms/LoginButton';
import { MessagePage } from '../forms/MessagePage';
import { proposeWorkspace } from '../sign-in/enterOwnWorkspace';

/** The empty state of the list, for people without a workspace. */
export function AccountNotFound() {
  const { t } = useTranslation();
  const tellFailure = useTellFailure();
  return (
    <MessagePage sign="search" testID="NoSearchResults" title={t('account-list.accounts-not-present')}>
      <AppButton
        title={t('account-list.button-title')}
        onPress={() => void withBusy(() => proposeWorkspace().catch(tellFailure))}
      />
      <LoginButton buttonTitle={t('account-list.logout')} onPress={() => void signOut()} />
    </MessagePage>
  );
}
