/*
 * Draws the map's shapes as SVG: the markers of records, the ring around matches, the balloon of
 * clusters and the directions icon. A marker's outline is written once, in the units of its view
 * box, and scaled to a size that depends on its type, its stored size and whether it is selected.
 * A new marker type therefore needs an entry in both `iconSize` and `drawings`.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { LocationMarkerSize, LocationMarkerType } from '@/model/reports/LocationMarker';
import { icon, line } from '@/ui/icons/icons';

interface Size {
  width: number;
  height: number;
}

/** The size of the markers that are not selected. */
export const iconSize: Readonly<Record<LocationMarkerType, Record<LocationMarkerSize, Size>>> = {
  marker: { s: { width: 11, height: 20 }, m: { width: 15, height: 27 }, l: { width: 20, height: 35 } },
  circle: { s: { width: 11, height: 11 }, m: { width: 15, height: 15 }, l: { width: 19, height: 19 } },
  pin: { s: { width: 14, height: 20 }, m: { width: 20, height: 28 }, l: { width: 26, height: 36 } },
};

/**
 * `outline` and `centre` use the coordinates of `box`, whereas `selectedSize` is the size on the
 * screen.
 */
interface Drawing {
  /** The size of its view box. */
  box: Size;
  outline: string;
  centre: { x: number; y: number; radius: number };
  selectedSize: Size;
}

/**
 * Each box equals the large size in `iconSize`. The selected sizes nearly keep its proportions: 20
 * by 35 becomes 30 by 52. Other proportions would leave empty space around the drawing.
 */
const drawings: Readonly<Record<LocationMarkerType, Drawing>> = {
  marker: {
    box: { width: 20, height: 35 },
    outline: 'M10 1a8.8 8.8 0 0 1 1.5 17.5L10.9 33.4a.9.9 0 0 1-1.8 0L8.5 18.5A8.8 8.8 0 0 1 10 1z',
    centre: { x: 10, y: 9.8, radius: 3.2 },
    selectedSize: { width: 30, height: 52 },
  },
  circle: {
    box: { width: 19, height: 19 },
    outline: 'M9.5 1a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17z',
    centre: { x: 9.5, y: 9.5, radius: 3.4 },
    selectedSize: { width: 30, height: 30 },
  },
  pin: {
    box: { width: 26, height: 36 },
    outline: 'M13 35S25 21.8 25 13A12 12 0 0 0 1 13C1 21.8 13 35 13 35z',
    centre: { x: 13, y: 13, radius: 4.6 },
    selectedSize: { width: 38, height: 52 },
  },
};

interface MarkerIconProps {
  type: LocationMarkerType;
  size: LocationMarkerSize;
  color: string;
  /** The colour of its outline and centre. */
  ground?: string;
  /**
   * A selected marker has its own size, whatever `size` says, as well as a thicker outline and a
   * dot in its centre.
   */
  isSelected?: boolean;
}

/** The drawing of a record on the map. Newer clients may store types and sizes that are unknown here. */
export function MarkerIcon({ type, size, color, ground = '#FFFFFF', isSelected = false }: MarkerIconProps) {
  const known = type in drawings ? type : 'pin';
  const { box, outline, centre, selectedSize } = drawings[known];
  // The size is looked up under the type that is really drawn. An unknown type with an unknown
  // size thus becomes a medium pin, 20 by 28.
  const { width, height } = isSelected ? selectedSize : (iconSize[known][size] ?? iconSize[known].m);
  return (
    <Svg
      testID={`map-marker-${isSelected ? 'selected-' : ''}${known}-icon`}
      width={width}
      height={height}
      viewBox={`0 0 ${box.width} ${box.height}`}
      aria-hidden
    >
      <Path d={outline} fill={color} stroke={ground} strokeWidth={isSelected ? 2 : 1.2} />
      <Circle cx={centre.x} cy={centre.y} r={centre.radius} fill={ground} />
      {isSelected ? <Circle cx={centre.x} cy={centre.y} r={centre.radius / 2} fill={color} /> : null}
    </Svg>
  );
}

const FOUND_COLOR = '#FFB020';

/** The ring around markers and clusters that match the search. */
export function FoundMark({ size, top }: { size: number; top: number }) {
  // The radius of 21.5 and half the stroke make 22.5, which just fits into the 23 units from the
  // centre to the edge.
  return (
    <Svg
      testID="map-find-match"
      width={size}
      height={size}
      viewBox="0 0 46 46"
      style={{ position: 'absolute', alignSelf: 'center', top }}
      aria-hidden
    >
      <Circle
        cx={23}
        cy={23}
        r={21.5}
        fill={FOUND_COLOR}
        fillOpacity={0.4}
        stroke={FOUND_COLOR}
        strokeWidth={2}
      />
    </Svg>
  );
}

/** The balloon behind the number of a cluster; its tip is at the cluster's position. */
export function ClusterShape({ color }: { color: string }) {
  // The tip is at 36 across and 50.4 down in a box of 72, so at 50% and 70%. Whoever changes the
  // path or the size must keep the anchor of the cluster in line with it.
  return (
    <Svg width={72} height={72} viewBox="0 0 72 72" style={StyleSheet.absoluteFill} aria-hidden>
      <Path
        d="M36 50.4l-7-6.4a20 20 0 1 1 14 0z"
        fill={color}
        stroke="#FFFFFF"
        strokeWidth={2}
        strokeLinejoin="round"
      />
    </Svg>
  );
}

export const DirectionsIcon = icon(
  'DirectionsIcon',
  line('M12 2.5l9.5 9.5-9.5 9.5L2.5 12zM8.5 14.5v-3a1.5 1.5 0 0 1 1.5-1.5h5M12.8 7.5L15.3 10l-2.5 2.5', 1.8),
  20,
);
