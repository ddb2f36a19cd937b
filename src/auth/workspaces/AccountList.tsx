/*
 * Shows the member's workspaces and opens the one that is tapped. Each focus of the screen starts
 * `load`, which moves `loading` through its three states; those states select the skeleton, the
 * retry or the list. The workspaces themselves are read from `accountStore`, not from the result
 * of `getAccounts`, so the observer redraws when the store changes. A finished load with an empty
 * list gives way to `AccountNotFound`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { backButton } from '@/platform/backButton';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { useRoomForBars } from '@/ui/hooks/useRoomForBars';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { getAccounts, handleAccountNavigation } from '../entry/accountEntry';
import { PageTitle } from '../forms/PageTitle';
import { useStatusBar } from '../forms/useStatusBar';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';
import { AccountNotFound } from './AccountNotFound';
import { SearchableWorkspaces } from './SearchableWorkspaces';

type Loading = 'loading' | 'loaded' | 'failed';

/** The list of the member's workspaces, for when the app cannot decide which one to open. */
export const AccountList = observer(function AccountList() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accountStore } = useStores();
  const { accountList } = accountStore;
  // The bottom padding is dropped here because `SearchableWorkspaces` adds the bottom inset to its
  // scrolled content; rows can then pass under the bar while the last one still scrolls clear of
  // it.
  const roomForBars = { ...useRoomForBars(), paddingBottom: 0 };
  const [loading, setLoading] = useState<Loading>('loading');
  useStatusBar();

  const load = useCallback(async () => {
    setLoading('loading');
    accountStore.setIsLoading(true);
    try {
      await getAccounts();
      setLoading('loaded');
    } catch (error) {
      void ErrorReportingService.captureException(error);
      // The store's flag was raised before the request, so a failure has to lower it here as well.
      accountStore.setIsLoading(false);
      setLoading('failed');
    }
  }, [accountStore]);
  // The inner `useCallback` keeps the effect stable; a new function at each render would load
  // again each time.
  useFocusEffect(
    useCallback(() => {
      // Once the list is reached, a kept link or sign-up must not take over the next plain launch.
      forgetUnfinishedEntry();
      void load();
    }, [load]),
  );

  useBackPress(backButton.exitApp);

  // The state is checked first, since an empty list means nothing while loading or after a
  // failure.
  if (loading === 'loaded' && accountList.length === 0) return <AccountNotFound />;
  return (
    <KeyboardAvoidingView style={[styles.screen, roomForBars]}>
      <View style={styles.page}>
        <PageTitle title={t('account-list.title')}>{t('account-list.subtitle')}</PageTitle>
        {loading === 'loading' ? <RectangleSkeleton width="75%" /> : null}
        {loading === 'failed' ? <LoadFailure onRetry={() => void load()} /> : null}
        {loading === 'loaded' ? (
          <SearchableWorkspaces
            items={accountList}
            keyOf={({ slug }) => slug}
            onSelect={({ slug }) => void withBusy(() => handleAccountNavigation(slug), { slug })}
          />
        ) : null}
      </View>
    </KeyboardAvoidingView>
  );
});

const useStyles = makeStyles(({ colors, isTablet }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  page: { ...centredContent, flex: 1, paddingHorizontal: isTablet ? 112 : 16 },
}));
