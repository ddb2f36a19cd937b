import { StyleSheet, View } from 'react-native';
import NativeMapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './MapView.types';

/** Degrees from one edge to the other. */
const SPAN = 0.05;

/** A still map of a place with a marker in its middle. */
export function MapView({ latitude, longitude, style }: MapViewProps) {
  return (
    <View style={style} pointerEvents="none">
      <NativeMapView
        provider={PROVIDER_GOOGLE}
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
