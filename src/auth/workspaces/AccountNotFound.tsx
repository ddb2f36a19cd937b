import { useTranslation } from '@/i18n/useTranslation';
import { signOut } from '@/navigation/signOut';
import { MessagePage } from '../forms/MessagePage';
import { LoginButton } from '../forms/LoginButton';

/** Stands in place of the list for somebody who belongs to no workspace. */
export function AccountNotFound() {
  const { t } = useTranslation();
  return (
    <MessagePage
      sign="search"
      testID="NoSearchResults"
      title={t('account-list.accounts-not-present')}
      description={t('account-list.accounts-not-present-tip')}
    >
      <LoginButton buttonTitle={t('account-list.logout')} onPress={() => void signOut()} />
    </MessagePage>
  );
}
