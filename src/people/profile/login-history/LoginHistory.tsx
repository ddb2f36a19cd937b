/*
 * Lists the member's sign-ins for a period picked from a sheet. The chosen period is the state
 * that drives the screen: it is the key of the load, gives the header its label and marks the
 * selected row of the sheet. Loading turns the period into two moments, asks the service for the
 * entries between them and sorts the result. Loader, failure notice and empty placeholder exclude
 * one another through the flags of `useLoad`.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { quietly } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { getTime } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useLoad } from '@/ui/hooks/useLoad';
import { useModalState } from '@/ui/hooks/useModalState';
import { Illustration } from '@/ui/icons/illustrations';
import { ThinDivider } from '@/ui/lists/dividers';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { sortBy } from '@/utils/sortBy';
import { DatePeriods, datePeriods, obtainStartEndISODate } from './DatePeriods';
import { LoginHistoryItem } from './LoginHistoryItem';

const useStyles = makeStyles(({ colors, accents }) => ({
  screen: { ...centredContent, flex: 1 },
  header: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
  count: { color: colors.texts.inputText },
  period: { color: accents.link },
}));

async function loadLoginHistory(period: DatePeriods) {
  // The bounds are worked out at the moment of the request, not when the period is picked. A retry
  // therefore reaches up to the new current time.
  const entries = await UserProfileService.getLoginHistory(obtainStartEndISODate(period), quietly);
  // Negating the time puts the newest first in an ascending sort. If a time is NaN, its negation
  // is NaN too, and `|| 0` replaces it: 0 is greater than the negated time of any date after 1970,
  // so such an entry goes to the end instead of upsetting the comparison.
  return sortBy(entries, ({ datetime }) => -getTime(datetime) || 0);
}

/** The member's sign-ins within a period, newest first. */
export function LoginHistory() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { accents } = useTheme().currentTheme;
  const { bottom } = useSafeAreaInsets();
  const [period, setPeriod] = useState<DatePeriods>(DatePeriods.Last_Week);
  const [isSheetOpen, setIsSheetOpen] = useModalState(false);
  // The default gives the list and the count an array to work with before data arrives. It also
  // means that an empty `entries` alone does not prove there were no sign-ins, hence the checks of
  // `isLoading` and `hasFailed` below.
  const { data: entries = [], isLoading, hasFailed, retry } = useLoad(period, () => loadLoginHistory(period));
  // Several periods share one text and differ only in the number: 2, 3 and 6 months all use
  // `date-type.last-months`. For the others `count` is undefined.
  const getLabel = ({ label, count }: (typeof datePeriods)[number]) => t(label, { count });
  const chosen = datePeriods.find(({ value }) => value === period);

  // The count stays blank while loading or after a failure, so the default array is not reported
  // as 0 results. One entry uses the key ending in `result`; 0 or 5 entries use `result_plural`.
  // Rows are keyed by their position, which suits them because a row keeps no state of its own.
  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <MediumFont style={styles.count}>
          {isLoading || hasFailed
            ? ''
            : t(`user-profile.login-history.result${entries.length === 1 ? '' : '_plural'}`, {
                count: entries.length,
              })}
        </MediumFont>
        <Touchable testID="login-history-period" hitSlop={12} onPress={() => setIsSheetOpen(true)}>
          <MediumFont style={styles.period}>{chosen ? getLabel(chosen) : ''}</MediumFont>
        </Touchable>
      </View>
      {hasFailed ? <LoadFailure onRetry={retry} /> : null}
      {isLoading ? <SimpleLoader /> : null}
      {!isLoading && !hasFailed && entries.length === 0 ? (
        <EmptyListPlaceholder
          withPadding
          image={<Illustration sign="search" />}
          title={t('fields-to-display.no-results-found')}
          subtitle={t('user-profile.login-history.no-results-found-description')}
        />
      ) : null}
      <FlatList
        data={entries}
        initialNumToRender={12}
        keyExtractor={(_, index) => String(index)}
        ItemSeparatorComponent={ThinDivider}
        contentContainerStyle={{ paddingBottom: bottom }}
        renderItem={({ item }) => <LoginHistoryItem loginHistoryModel={item} />}
      />
      <ChoiceSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        title={t('user-profile.login-history.choose-modal-title')}
        headerColor={accents.link}
        isFullHeight={false}
        tabletHeight="fit"
      >
        {datePeriods.map((item) => (
          <ChoiceRow
            key={item.value}
            title={getLabel(item)}
            isSelected={item.value === period}
            color={accents.link}
            onPress={() => {
              setIsSheetOpen(false);
              // Setting the state to the value it already has would not start a load, so picking
              // the current period again calls `retry` and works as a refresh. Picking Today an
              // hour later, for example, also brings in the sign-ins of that hour.
              if (item.value === period) retry();
              else setPeriod(item.value);
            }}
          />
        ))}
      </ChoiceSheet>
    </View>
  );
}
