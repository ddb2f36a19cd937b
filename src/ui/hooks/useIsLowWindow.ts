import { useWindowDimensions } from 'react-native';
import { useFontScale } from './useFontScale';

const LOW = 480;

/** In landscape, and with large system text, phones have no room for the illustrations in sheets. */
export function useIsLowWindow(): boolean {
  return useWindowDimensions().height / useFontScale() < LOW;
}
