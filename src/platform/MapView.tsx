/*
 * Shows a place on a native map that takes no touches, or an empty view where maps cannot be
 * drawn.
 */
import { StyleSheet, View } from 'react-native';
import NativeMapView, { Marker } from 'react-native-maps';
import { canDrawMaps, mapProvider } from './googleMaps';
import type { MapViewProps } from './MapView.types';

/** The visible span in degrees. */
const SPAN = 0.05;

/** A static map with a marker in its centre. */
export function MapView({ latitude, longitude, style }: MapViewProps) {
  // Keeps the caller's style, so that the layout around it does not change.
  if (!canDrawMaps) return <View style={style} />;
  // The region is centred on the marker: latitude 52 asks for 51.975 to 52.025.
  return (
    <View style={style} pointerEvents="none">
      <NativeMapView
        provider={mapProvider}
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
