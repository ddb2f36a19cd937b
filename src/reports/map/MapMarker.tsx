import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MapSettings } from '@/model/reports/ReportModel';
import { MapPin } from '@/platform/PlacesMap';
import { useSpotlight } from '@/report-engine/useSpotlight';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { withAlpha } from '@/ui/theme/colors';
import { FoundMark, MarkerIcon } from './mapIcons';
import { MapRadius } from './MapRadius';

interface Props {
  id: string;
  latitude: number;
  longitude: number;
  isFound: boolean;
  isSelected: boolean;
  settings: MapSettings['locationMarker'];
  /** In metres; 0 for no circle. */
  radius: number;
  onPress: (recordId: string) => void;
}

const styles = StyleSheet.create({
  found: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center' },
});
const centre = { x: 0.5, y: 0.5 };

/** A record on the map. */
export const MapMarker = memo(
  observer(function MapMarker(props: Props) {
    const { id, latitude, longitude, isFound, isSelected, settings, radius, onPress } = props;
    const { t } = useTranslation();
    const { solutionRecordsStore } = useStores();
    const { applicationId } = useCurrentSolution();
    const { row } = useSpotlight();
    const highlighting = row(id)?.color;
    const color = highlighting ? withAlpha(highlighting, 1) : settings.iconColor;
    const { iconType, iconSizeType } = settings;
    const icon = <MarkerIcon type={iconType} size={iconSizeType} color={color} isSelected={isSelected} />;
    const title = solutionRecordsStore.getRecord(applicationId, id)?.title;
    return (
      <>
        <MapRadius latitude={latitude} longitude={longitude} radius={radius} />
        <MapPin
          id={id}
          testID="map-marker"
          coordinate={{ latitude, longitude }}
          anchor={isFound || iconType === 'circle' ? centre : undefined}
          accessibilityLabel={getRecordTitle(title, t('record.default-title'))}
          isSelected={isSelected}
          look={[iconType, iconSizeType, color, isFound, isSelected].join()}
          onPress={() => onPress(id)}
        >
          {isFound ? (
            <View style={styles.found}>
              <FoundMark size={46} top={7} />
              {icon}
            </View>
          ) : (
            icon
          )}
        </MapPin>
      </>
    );
  }),
);
