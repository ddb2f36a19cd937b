import { useWindowDimensions } from 'react-native';

const LOW = 480;

/** In landscape, phones have no room for the illustrations in sheets. */
export function useIsLowWindow(): boolean {
  return useWindowDimensions().height < LOW;
}
