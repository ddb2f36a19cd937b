import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { MapPin } from '@/platform/PlacesMap';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE, FontSize } from '@/ui/theme/FontSize';
import { Typography } from '@/ui/theme/typography';
import { ClusterShape, FoundMark } from './mapIcons';
import { MapRadius } from './MapRadius';
import type { PlaceOnMap } from './useSuperCluster';

interface Props {
  id: string;
  latitude: number;
  longitude: number;
  count: number;
  isFound: boolean;
  color: string;
  radius: number;
  onPress: (cluster: PlaceOnMap) => void;
}

const styles = StyleSheet.create({
  box: { width: 72, height: 72 },
  number: { position: 'absolute', left: 0, right: 0, top: 5, height: 40, justifyContent: 'center' },
});
const tip = { x: 0.5, y: 0.7 };

/** Several records that are close to each other. */
export const MapCluster = memo(function MapCluster({ color, radius, onPress, ...cluster }: Props) {
  const { t } = useTranslation();
  const { id, latitude, longitude, count, isFound } = cluster;
  return (
    <>
      <MapRadius latitude={latitude} longitude={longitude} radius={radius} />
      <MapPin
        id={id}
        testID="map-cluster"
        coordinate={{ latitude, longitude }}
        anchor={tip}
        accessibilityLabel={t('record-grouping.group-records-size-title', { count })}
        look={[count, color, isFound].join()}
        onPress={() => onPress(cluster)}
      >
        <View style={styles.box}>
          {isFound ? <FoundMark size={58} top={2} /> : null}
          <ClusterShape color={color} />
          <View style={styles.number}>
            <Typography
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              fontSize={FontSize.S}
              fontWeight={500}
              textAlign="center"
              color={getTextColorOn(color)}
            >
              {count}
            </Typography>
          </View>
        </View>
      </MapPin>
    </>
  );
});
