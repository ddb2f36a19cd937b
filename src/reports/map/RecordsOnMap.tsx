/*
 * Draws the map with a marker or cluster for each place in the visible region. Each movement of
 * the map stores its region, from which useSuperCluster derives the places together with the width
 * of the map. Presses are translated on the way out: the marks report an id or a cluster, and the
 * parent receives a point, a region or a list of record ids. The press handlers read current
 * values through a ref, so they keep their identity while the map moves.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useCallback, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { googleMapType } from '@/model/reports/googleMapType';
import { PlacesMap } from '@/platform/PlacesMap';
import type { MapPoint, MapRegion, PlacesMapHandle } from '@/platform/PlacesMap.types';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useLatest } from '@/utils/useLatest';
import { getLocationRadius } from './getLocationRadius';
import { getMapSettings } from './getMapSettings';
import { getRegionAround, type LocatedRecord } from './locateRecords';
import { MapCluster } from './MapCluster';
import { MapMarker } from './MapMarker';
import { customMapTypes, getMapStyles } from './mapStyles';
import { type PlaceOnMap, useSuperCluster } from './useSuperCluster';

interface Props {
  mapRef: Ref<PlacesMapHandle>;
  located: readonly LocatedRecord[];
  /** The ids of the records that match the search; undefined without a search. */
  found: ReadonlySet<string> | undefined;
  /**
   * May name a record that is currently hidden in a cluster or lies outside the visible region.
   */
  selectedId: string | undefined;
  onRecordPress: (recordId: string, point: MapPoint) => void;
  onPlacePress: (placeId: string, point: MapPoint) => void;
  /** Receives the region around the records of the cluster. */
  onClusterPress: (region: MapRegion) => void;
  /** Receives the records of a cluster that cannot fall apart. */
  onSamePointPress: (recordIds: readonly string[]) => void;
  onPress: () => void;
}

/** Shown while there are no records. */
const FIRST_REGION: MapRegion = {
  latitude: 37.78825,
  longitude: -122.4324,
  latitudeDelta: 0.0922,
  longitudeDelta: 0.0421,
};

/** The map with the markers and clusters of the visible region, in the report's map settings. */
export const RecordsOnMap = observer(function RecordsOnMap(props: Props) {
  const { located, found, selectedId, onRecordPress, onClusterPress, onSamePointPress } = props;
  const { t } = useTranslation();
  const { currentReport } = useCurrentSolution();
  const { map_state: mapState } = currentReport;
  // Depends on map_state alone, so the settings and the styles derived from them are not rebuilt
  // as the region changes.
  const settings = useMemo(() => getMapSettings({ map_state: mapState }), [mapState]);
  const { displayElements, locationMarker, mapTypeId } = settings;
  // The styles for the display elements come last, since in Google's map styling later rules are
  // applied over earlier ones. A map type without custom styles contributes an empty list.
  const mapStyle = useMemo(
    () => [...(customMapTypes[mapTypeId] ?? []), ...getMapStyles(mapTypeId, displayElements)],
    [mapTypeId, displayElements],
  );
  const radius = getLocationRadius(settings.locationRadius);

  // Fixed on the first render, around the records located by then or at the fallback if there are
  // none. Records that arrive later do not change it; MapView moves the camera for them.
  const [firstRegion] = useState(() => getRegionAround(located) ?? FIRST_REGION);
  // Starts with the same region as the map itself, so the first places are computed before the map
  // reports any movement.
  const [region, setRegion] = useState(firstRegion);
  const [size, onLayout] = useComponentSize();
  const window = useWindowDimensions();
  // The first markers need not wait until the map is measured.
  const width = Number(size.width) || window.width;
  const clusters = useSuperCluster(located, found);
  // Undefined without a selection or when the selected record has no location; no marker is then
  // added below.
  const selected = useMemo(() => located.find(({ id }) => id === selectedId), [located, selectedId]);
  // The extra marker stands beside the cluster, whose count does not change: with the selected
  // record in a cluster of 5, the map shows the 5 and one marker. It gets a count of 1 so that it
  // is drawn as a marker and not as a cluster.
  const places = useMemo(() => {
    const visible = clusters.getPlaces(region, width);
    // A selected record has a marker even while it is in a cluster: the list of records may have led to it.
    const isMissing = selected && !visible.some(({ id }) => id === selected.id);
    return isMissing ? [...visible, { ...selected, count: 1, isFound: false }] : visible;
  }, [clusters, region, width, selected]);

  // Gathers what the handlers need at the time of a press. As dependencies these values would give
  // each mark a new onPress with every movement of the map.
  const latest = useLatest({
    region,
    width,
    clusters,
    places,
    onRecordPress,
    onClusterPress,
    onSamePointPress,
  });
  const pressRecord = useCallback(
    (recordId: string) => {
      // A marker reports only its id, so its point is looked up here. If the place has gone since
      // the marker was drawn, the press is ignored.
      const place = latest.current.places.find(({ id }) => id === recordId);
      if (place) latest.current.onRecordPress(recordId, place);
    },
    [latest],
  );
  const pressCluster = useCallback(
    (cluster: PlaceOnMap) => {
      const now = latest.current;
      // Taken from the current places, because the marks below are not given recordIds. Only a
      // cluster that cannot fall apart carries them, for instance several records at one address,
      // where zooming in would never separate them; its records are listed instead.
      const recordIds = now.places.find(({ id }) => id === cluster.id)?.recordIds;
      if (recordIds) now.onSamePointPress(recordIds);
      else now.onClusterPress(now.clusters.getExpandedRegion(cluster, now.region, now.width));
    },
    [latest],
  );

  // Fills the parent and measures itself, and the measured width replaces that of the window in
  // the next computation of places.
  return (
    <View onLayout={onLayout} style={StyleSheet.absoluteFill}>
      <PlacesMap
        ref={props.mapRef}
        testID="map-view"
        accessibilityLabel={t('solutions.views.map')}
        initialRegion={firstRegion}
        mapType={googleMapType[mapTypeId] ?? 'standard'}
        mapStyle={mapStyle}
        onRegionChange={setRegion}
        onPress={props.onPress}
        onPlacePress={props.onPlacePress}
      >
        {places.map(({ id, latitude, longitude, count, isFound }) =>
          count > 1 ? (
            <MapCluster
              key={id}
              {...{ id, latitude, longitude, count, isFound, radius }}
              color={locationMarker.iconColor}
              onPress={pressCluster}
            />
          ) : (
            <MapMarker
              key={id}
              {...{ id, latitude, longitude, isFound, radius }}
              isSelected={id === selectedId}
              settings={locationMarker}
              onPress={pressRecord}
            />
          ),
        )}
      </PlacesMap>
    </View>
  );
});
