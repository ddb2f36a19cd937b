import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { returnTo } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { isIOS } from '@/platform/device';
import { getDateFields } from '@/report-engine/calendarFields';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { filterMap } from '@/utils/lists';
import { RecordList } from '../../record-list/RecordList';
import { useOpenRecord } from '../../useOpenRecord';
import { CalendarRecordItem, getItemHeight } from './CalendarRecordItem';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.calendar.background },
}));

const showEvent = (record: RecordModel, eventSlug: string) =>
  returnTo(SolutionScreens.solutionView, { event: { recordId: record.id, eventSlug } });

/** The sheet with the records of a calendar, from where each date leads to its event. */
export const CalendarRecordList = observer(function CalendarRecordList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const fontScale = useFontScale();
  const onPress = useOpenRecord();
  const { currentApplication, currentReport } = useCurrentSolution();
  const { structure } = currentApplication;
  const entries = currentReport.state?.calendarFieldsWindow?.fields;
  const fields = useMemo(() => {
    const dateFields = getDateFields(structure);
    return filterMap(entries ?? [], ({ slug, color }) => {
      const field = dateFields.find((each) => each.slug === slug);
      return field && { field, color };
    });
  }, [entries, structure]);
  const records = useReportRecords('list');
  const height = getItemHeight(fields.length, fontScale);
  const getHeight = useCallback(() => height, [height]);
  const renderRecord = useCallback(
    (record: RecordModel) => (
      <CalendarRecordItem {...{ record, fields, onPress }} onShowCalendarEvent={showEvent} />
    ),
    [fields, onPress],
  );
  const content = (
    <View style={styles.screen}>
      <ModalHeader
        title={t('solutions.calendar-view.record-listing-title')}
        hasBorderTopRadius
        hasTopBar={isIOS}
        leftComponent="none"
        onClose={navigation.goBack}
      />
      <HeaderDivider />
      <RecordList
        testID="calendar-listing-list"
        records={records}
        getItemHeight={getHeight}
        renderRecord={renderRecord}
      />
    </View>
  );
  // On iOS, native sheets cover the app's own loading indicator.
  return <SheetLoadingIndicator>{content}</SheetLoadingIndicator>;
});
