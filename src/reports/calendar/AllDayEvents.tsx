import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { sortDayEvents } from '@/fields/dates/calendarEvents';
import { asWallClock } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddPlusButton } from '@/ui/buttons/AddPlusButton';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FooterContainer } from '@/ui/sheets/FooterControls';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { DayTitle } from './DayTitle';
import { EventList } from './list/EventList';
import { useCalendarEvents } from './useCalendarEvents';
import { useCalendarRecord } from './useCalendarRecord';
import { useOpenEvent } from './useOpenEvent';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.calendar.background },
  footer: { justifyContent: 'flex-start', paddingHorizontal: 16 },
  add: { marginTop: 4, marginBottom: 12 },
}));

/** The sheet with all events of one day. */
export const AllDayEvents = observer(function AllDayEvents() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { date } = useParams('allDayEvents');
  const { adaptiveSolutionColor } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const { handleCreateRecord } = useCalendarRecord();
  const onPressEvent = useOpenEvent();
  const reading = asWallClock(date);
  const day = reading.getTime();
  const events = useCalendarEvents(useMemo(() => [day], [day]));
  const rows = useMemo(() => sortDayEvents(events), [events]);
  return (
    <View testID="all-day-events" style={styles.screen}>
      <ModalHeader
        customTitle={<DayTitle day={reading} pattern="eeee, MMMM d" Font={MediumFont} />}
        hasTopBar={isIOS}
        leftComponent={isIOS ? 'none' : 'cancel'}
        rightComponent="none"
        onCancel={navigation.goBack}
      />
      <HeaderDivider />
      <EventList rows={rows} page={day} activeColor={adaptiveSolutionColor} onPressEvent={onPressEvent} />
      {permissions.canAddRecord ? (
        <FooterContainer style={styles.footer}>
          <AddPlusButton
            hasBorder
            title={t('calendar.add-new-record')}
            primaryColor={adaptiveSolutionColor}
            handlePress={() => handleCreateRecord({ start: reading.toISOString(), includeTime: false })}
            style={styles.add}
          />
        </FooterContainer>
      ) : null}
    </View>
  );
});
