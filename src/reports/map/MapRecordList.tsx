/*
 * Shows the records of a map in a sheet, either all of them or just those whose ids came with the
 * route, as after a press on a cluster that cannot fall apart. The outer component draws the frame
 * and waits for the location field; the inner one picks the records and gives RecordList a height
 * and a renderer for them. Both callbacks depend on the same slug and onOpenMap, so that measured
 * and drawn cards agree.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AddressValue } from '@/fields/configs/AddressFieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { returnTo } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { isIOS } from '@/platform/device';
import { useOrderedRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { RecordList } from '../record-list/RecordList';
import { useLocation } from '../settings/useLocation';
import { useOpenRecord } from '../useOpenRecord';
import { getItemHeight, MapRecordItem } from './MapRecordItem';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
}));

/** The sheet with the records of a map, from where the member opens them or returns to the map. */
export const MapRecordList = observer(function MapRecordList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { goBack } = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  // Without a location field the sheet keeps its header, so that it can still be closed, and shows
  // no list.
  const { reportLocationField } = useLocation();
  return (
    <View testID="recordlist-container" style={[styles.screen, { paddingBottom: bottom }]}>
      <ModalHeader
        hasBorderTopRadius
        hasTopBar={isIOS}
        title={t('solutions.map-view.record-listing-header')}
        leftComponent="none"
        onClose={goBack}
      />
      <HeaderDivider />
      {reportLocationField ? <LocatedRecords slug={reportLocationField.slug} /> : null}
    </View>
  );
});

/**
 * The record's id is written after the spread, so it wins over a record_id in the address. Being
 * defined outside the component, the function keeps its identity and does not invalidate the
 * callbacks below.
 */
const showOnMap = ({ id }: RecordModel, address: AddressValue) =>
  returnTo(SolutionScreens.solutionView, { location: { ...address, record_id: id } });

/**
 * A component of its own, so that its hooks run only once a slug is known.
 */
const LocatedRecords = observer(function LocatedRecords({ slug }: { slug: string }) {
  const fontScale = useFontScale();
  const onPress = useOpenRecord();
  // As on the map, a search only highlights what it finds.
  const ordered = useOrderedRecords('list');
  // Undefined means no restriction, whereas an empty array would list nothing.
  const { recordIds } = useParams('records');
  // Filtering the ordered records keeps the order of the report, not that of the ids: with a, b, c
  // in the report and the ids c, a, the list shows a, c. Ids that the report no longer holds drop
  // out.
  const records = useMemo(() => {
    if (!recordIds) return ordered;
    const listed = new Set(recordIds);
    return ordered.filter(({ id }) => listed.has(id));
  }, [ordered, recordIds]);
  // Elsewhere the map is not on the screen to which the button returns.
  const onOpenMap = useCurrentSolution().isScreenMode ? showOnMap : undefined;
  // Passes on whether the action can appear at all; getItemHeight then checks each record for an
  // address.
  const getHeight = useCallback(
    (record: RecordModel) => getItemHeight(record, slug, fontScale, onOpenMap !== undefined),
    [slug, fontScale, onOpenMap],
  );
  // Takes the same onOpenMap as getHeight, so a card never draws an action that its height leaves
  // out on that account.
  const renderRecord = useCallback(
    (record: RecordModel) => (
      <MapRecordItem item={record} slug={slug} onOpenMap={onOpenMap} onPress={onPress} />
    ),
    [slug, onOpenMap, onPress],
  );
  return (
    <RecordList
      testID="map-record-list"
      records={records}
      getItemHeight={getHeight}
      renderRecord={renderRecord}
    />
  );
});
