import { Platform, StyleSheet, View } from 'react-native';
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './MapView.types';
import { settings } from './settings';

/** Degrees from one edge to the other. */
const SPAN = 0.05;

const hasGoogleMaps = settings.GOOGLE_MAPS_API_KEY !== '';
/** Android has no other maps, and without their key they end the app. */
const canDraw = hasGoogleMaps || Platform.OS === 'ios';

/** A still map of a place with a marker in its middle. */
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
