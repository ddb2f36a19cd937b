/*
 * Lets the member search the workspaces already in the store and switch to another one while the
 * app is running. Opening the sheet refreshes the list quietly, and the search narrows what
 * `ChooseAccountList` shows. A selection closes the sheet, then leaves the current workspace in a
 * fixed order: pending changes finish, open requests are aborted, the choice is stored, and the
 * new workspace is entered.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { AccountEntries, quietly } from '@/api/api';
import { useTranslation } from '@/i18n/useTranslation';
import { renew } from '@/live/renew';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { keyValueStore } from '@/platform/keyValueStore';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { finishTurns } from '@/utils/inTurn';
import { useSearch } from '@/utils/useSearch';
import { getAccounts, handleAccountNavigation } from '../entry/accountEntry';
import { ChooseAccountList } from './ChooseAccountList';

/**
 * Applies to tablets alone; on phones the sheet gets no fixed height.
 */
const TABLET_HEIGHT = 560;

/** The sheet for switching to another workspace; opened by `accountStore.handleModal`. */
export const ChooseAccount = observer(function ChooseAccount() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isTablet } = useTheme().currentTheme;
  const { accountStore, appStore } = useStores();
  const { accountId, accountList, handleModal, isModalOpen } = accountStore;
  const [found, query, setQuery] = useSearch(accountList, '', 'name');
  // The body's limit follows the window, also after a rotation: a height of 800 gives 800 * 0.97 -
  // 90 = 686.
  const { height } = useWindowDimensions();
  // The member may have been invited to others since.
  useEffect(() => {
    // Runs when the sheet opens, not when it closes; the rows known so far stay usable meanwhile.
    if (isModalOpen) void renew('workspaces', () => getAccounts(quietly));
  }, [isModalOpen]);

  // The slug is checked against the store first, as the list may have changed since the row was
  // drawn; an unknown one leaves the sheet open and changes nothing.
  const selectAccount = (slug: string) => {
    if (!accountStore.hasAccount(slug)) return;
    handleModal(false);
    void withBusy(async () => {
      // Aborted requests would end changes that are still being saved.
      await finishTurns();
      // Ends the requests of the workspace being left, so this has to come before the new one
      // starts its own.
      appStore.abortController?.abort();
      // Stored before entering, so the choice is kept even when entering fails.
      await keyValueStore.setItem(AccountEntries.account, slug);
      try {
        await handleAccountNavigation(slug);
      } catch (error) {
        // The previous workspace is already unloaded, and the new one is not loaded yet.
        navigate(GeneralScreen.accountList);
        // Thrown again so that `withBusy` still learns of the failure after the list has been
        // opened.
        throw error;
      }
    });
  };

  return (
    <ModalWrapper
      isVisible={isModalOpen}
      onClose={() => handleModal(false)}
      isAvoidKeyboard
      isDefaultPaddings={false}
      isSafeTopInset
      height={isTablet ? TABLET_HEIGHT : undefined}
      testId="choose-account"
    >
      <ModalHeader title={t('choose-account.title')} leftComponent="none" rightComponent="none" hasTopBar />
      <HeaderDivider />
      <View style={[styles.body, { maxHeight: height * 0.97 - 90 }]}>
        <SearchInput
          value={query}
          onInputChange={setQuery}
          placeholder={t('account-list.search-placeholder')}
        />
        <SmallFont style={styles.count}>
          {t('choose-account.workspaces-count', { count: accountList.length })}
        </SmallFont>
        <ChooseAccountList
          accounts={found}
          isSelected={(slug) => slug === accountId}
          selectAccount={selectAccount}
        />
      </View>
    </ModalWrapper>
  );
});

const useStyles = makeStyles(({ colors }) => ({
  body: { flexShrink: 1, padding: 16, paddingBottom: 24 },
  count: { marginTop: 16, marginBottom: 4, color: colors.texts.mediumGray },
}));
