/*
 * Decides what a report's map view shows, a skeleton, an empty map or the map with its records,
 * and joins the map to its selection. Ordered records are turned into located ones, which
 * RecordsOnMap draws and which the camera is fitted to. Presses on the map go to useMapSelection,
 * whose record or place then appears in a preview panel. A selection lasts only while its record
 * still has a place on the map.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import { ModalScreens } from '@/navigation/routes';
import type { PlacesMapHandle } from '@/platform/PlacesMap.types';
import { useFoundRecords, useOrderedRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useLatest } from '@/utils/useLatest';
import { useLocation } from '../settings/useLocation';
import { EmptyMap } from './EmptyMap';
import { createRecordLocator } from './locateRecords';
import { MapSettingsButton } from './MapSettingsButton';
import { PoiPreview } from './PoiPreview';
import { RecordPreview } from './RecordPreview';
import { RecordsOnMap } from './RecordsOnMap';
import { useMap } from './useMap';
import { useMapSelection } from './useMapSelection';
import { useOpenDirections } from './useOpenDirections';

/**
 * In milliseconds. A further change in the number of located records within this time starts the
 * wait again, so records that arrive in quick succession cause one movement.
 */
const FIT_DELAY = 500;
/** How far markers and clusters reach above their place. */
const MARK_HEIGHT = 48;
/**
 * The top gets 16 + 48 = 64, since a mark stands above its coordinate and would otherwise be cut
 * off at the upper edge.
 */
const edgePadding = { top: 16 + MARK_HEIGHT, right: 16, bottom: 16, left: 16 };

const styles = StyleSheet.create({
  view: { flex: 1, minHeight: 0, overflow: 'hidden' },
  skeleton: { padding: 16 },
});

/** The records of a report on a map. */
export const MapView = observer(function MapView() {
  // Loading is checked before the location field, because a report that is not there yet would
  // otherwise look like one without a location and show the empty map.
  const { currentReport, isLoading, reportId } = useCurrentSolution();
  const { reportLocationField } = useLocation();
  if (isLoading || !currentReport.id) {
    return (
      <View style={styles.skeleton}>
        <RectangleSkeleton count={1} height={400} />
      </View>
    );
  }
  // With the key, the selection ends when another report is opened.
  return reportLocationField ? <LocationMap key={reportId} field={reportLocationField} /> : <EmptyMap />;
});

const LocationMap = observer(function LocationMap({ field }: { field: FieldModel }) {
  const { findRecordStore } = useStores();
  const { isScreenMode, reportId } = useCurrentSolution();
  const ordered = useOrderedRecords('map');
  const found = useFoundRecords(ordered, field);
  const isSearching = findRecordStore.getFindQuery(reportId) !== '';
  // Undefined and an empty set differ: the first means that nobody is searching, the second that a
  // search matches no record.
  const foundIds = useMemo(
    () => (isSearching ? new Set(found.map((record) => record.id)) : undefined),
    [isSearching, found],
  );
  const locate = useMemo(() => createRecordLocator(field.slug), [field.slug]);
  const located = locate(ordered);

  const mapRef = useRef<PlacesMapHandle>(null);
  const map = useMap(mapRef);
  // Lets the timer below fit the records as they are when it fires, without the effect having to
  // depend on the array itself.
  const latestLocated = useLatest(located);
  // Depends on the number of located records, not on their contents: going from 3 to 4 fits the
  // map again, while a changed address or order leaves the camera where the member put it. With no
  // located records the camera is not moved.
  useEffect(() => {
    if (located.length === 0) return undefined;
    const timer = setTimeout(() => map.fitToCoordinates(latestLocated.current, { edgePadding }), FIT_DELAY);
    return () => clearTimeout(timer);
  }, [map, latestLocated, located.length]);

  const { recordId, poi, selectRecord, selectPlace, clear } = useMapSelection(map.animateCameraToCenter);
  // The id must belong to a located record, as one without a place has no marker to describe; the
  // full record for the preview then comes from the ordered ones.
  const record = useMemo(() => {
    const isOnMap = located.some(({ id }) => id === recordId);
    return isOnMap ? ordered.find(({ id }) => id === recordId) : undefined;
  }, [located, ordered, recordId]);
  // True once the selected record has left the report or lost its location. Clearing the id,
  // rather than just hiding the preview, keeps the panel from reappearing if the record comes
  // back.
  const isGone = recordId !== undefined && !record;
  useEffect(() => {
    if (isGone) clear();
  }, [isGone, clear]);
  const openDirections = useOpenDirections();
  const openSheet = useOpenSheet();

  return (
    <View style={styles.view}>
      <RecordsOnMap
        mapRef={mapRef}
        located={located}
        found={foundIds}
        selectedId={recordId}
        onRecordPress={selectRecord}
        onPlacePress={selectPlace}
        onPress={clear}
        onClusterPress={map.animateToRegion}
        onSamePointPress={(recordIds) => openSheet(ModalScreens.mapNavigator, { recordIds })}
      />
      {/* A widget does not store them. */}
      {isScreenMode ? <MapSettingsButton /> : null}
      {record ? <RecordPreview record={record} field={field} onDirection={openDirections} /> : null}
      {poi ? <PoiPreview poi={poi} onDirection={openDirections} /> : null}
    </View>
  );
});
