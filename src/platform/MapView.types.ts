/*
 * Describes what `MapView` needs: the centre in degrees and an optional style for its outer view.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export interface MapViewProps {
  latitude: number;
  longitude: number;
  style?: StyleProp<ViewStyle>;
}
