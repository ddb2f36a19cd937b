import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import NativeMapView, { Circle, Marker } from 'react-native-maps';
import { fromDevice, toDevice } from './deviceRegion';
import { canDrawMaps, mapProvider } from './googleMaps';
import type { MapCircleProps, MapPinProps, PlacesMapProps } from './PlacesMap.types';

/** How long a changed pin is watched until its image is up to date. */
const REDRAW_TIME = 500;

/** The map of the device, with pins and circles on it. */
export function PlacesMap({
  ref,
  initialRegion,
  mapStyle,
  onRegionChange,
  onPress,
  onPlacePress,
  ...props
}: PlacesMapProps) {
  const map = useRef<NativeMapView>(null);
  const [firstRegion] = useState(() => toDevice(initialRegion));
  useImperativeHandle(ref, () => ({
    fitToCoordinates: (points, options) => map.current?.fitToCoordinates(points, options),
    animateToRegion: (region) => map.current?.animateToRegion(toDevice(region)),
    animateCamera: (camera) => map.current?.animateCamera(camera),
  }));
  if (!canDrawMaps) return <View testID={props.testID} style={StyleSheet.absoluteFill} />;
  return (
    <NativeMapView
      {...props}
      ref={map}
      provider={mapProvider}
      initialRegion={firstRegion}
      customMapStyle={mapStyle}
      toolbarEnabled={false}
      onRegionChangeComplete={(region) => onRegionChange(fromDevice(region))}
      onPress={({ nativeEvent }) => {
        if (nativeEvent.action !== 'marker-press') onPress(nativeEvent.coordinate);
      }}
      onPoiClick={({ nativeEvent }) => onPlacePress(nativeEvent.placeId, nativeEvent.coordinate)}
      style={StyleSheet.absoluteFill}
    />
  );
}

export function MapPin({ id, look, isSelected = false, onPress, children, ...props }: MapPinProps) {
  const [drawnLook, setDrawnLook] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setDrawnLook(look), REDRAW_TIME);
    return () => clearTimeout(timer);
  }, [look]);
  return (
    <Marker
      {...props}
      identifier={id}
      tracksViewChanges={drawnLook !== look}
      zIndex={isSelected ? 1 : 0}
      onPress={(event) => {
        event.stopPropagation();
        onPress();
      }}
    >
      {children}
    </Marker>
  );
}

export function MapCircle(props: MapCircleProps) {
  return <Circle {...props} strokeWidth={0} />;
}
