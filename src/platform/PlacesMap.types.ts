import type { ReactNode, Ref } from 'react';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** A part of the map: its centre, and its extent in degrees. */
export interface MapRegion extends MapPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

/** A rule in the styling format of Google Maps. Later rules override earlier ones. */
export interface MapStyleRule {
  featureType?: string;
  elementType?: string;
  stylers: { color?: string; visibility?: string }[];
}

export interface FitOptions {
  edgePadding: { top: number; right: number; bottom: number; left: number };
}

export interface PlacesMapHandle {
  fitToCoordinates(points: MapPoint[], options: FitOptions): void;
  animateToRegion(region: MapRegion): void;
  /** Moves the centre and keeps the zoom. */
  animateCamera(camera: { center: MapPoint }): void;
}

export interface PlacesMapProps {
  ref?: Ref<PlacesMapHandle>;
  testID?: string;
  accessibilityLabel?: string;
  initialRegion: MapRegion;
  mapType: 'standard' | 'satellite' | 'hybrid';
  mapStyle: MapStyleRule[];
  /** Called with the visible region after the map has moved; in a browser also while it moves. */
  onRegionChange(region: MapRegion): void;
  onPress(point: MapPoint): void;
  /** A press on one of the map's own points of interest. */
  onPlacePress(placeId: string, point: MapPoint): void;
  /** `MapPin`s and `MapCircle`s. */
  children?: ReactNode;
}

export interface MapPinProps {
  id: string;
  coordinate: MapPoint;
  /** The part of the pin that is at the coordinate; by default the middle of its lower edge. */
  anchor?: { x: number; y: number };
  testID?: string;
  accessibilityLabel: string;
  isSelected?: boolean;
  /**
   * Changes whenever the pin looks different. Devices turn pins into images, which are expensive to update, so they
   * update them only then.
   */
  look: string;
  onPress(): void;
  children: ReactNode;
}

export interface MapCircleProps {
  center: MapPoint;
  /** In metres. */
  radius: number;
  fillColor: string;
}
