import { Platform, StyleSheet, View } from 'react-native';
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './MapView.types';
import { settings } from './settings';

/** The visible span in degrees. */
const SPAN = 0.05;

const hasGoogleMaps = settings.GOOGLE_MAPS_API_KEY !== '';
/** Android only has Google Maps, which crashes the app when its API key is missing. */
const canDraw = hasGoogleMaps || Platform.OS === 'ios';

/** A static map with a marker in its centre. */
export function MapView({ latitude, longitude, style }: MapViewProps) {
  if (!canDraw) return <View style={style} />;
  return (
    <View style={style} pointerEvents="none">
      <NativeMapView
        provider={hasGoogleMaps ? PROVIDER_GOOGLE : undefined}
        region={{ latitude, longitude, latitudeDelta: SPAN, longitudeDelta: SPAN }}
        zoomEnabled={false}
        scrollEnabled={false}
        rotateEnabled={false}
        style={StyleSheet.absoluteFill}
      >
        <Marker coordinate={{ latitude, longitude }} />
      </NativeMapView>
    </View>
  );
}
