import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MapView } from '@/platform/MapView';
import { Touchable } from '../buttons/Touchable';
import { openGoogleMaps } from './openGoogleMaps';

interface Props {
  latitude: number;
  longitude: number;
  address: string;
  testID: string;
  style: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

/** A map with a marker; a press opens the place in the maps app. */
export function MapButton({ latitude, longitude, address, testID, style }: Props) {
  return (
    <View style={[styles.frame, style]}>
      <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
        <MapView latitude={latitude} longitude={longitude} style={StyleSheet.absoluteFill} />
      </View>
      {/* Over the map, whose own texts must not become part of the button. */}
      <Touchable
        testID={testID}
        accessibilityLabel={address || `${latitude}, ${longitude}`}
        onPress={() =>
          void openGoogleMaps({ latitude: String(latitude), longitude: String(longitude), value: address })
        }
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
