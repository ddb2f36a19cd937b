import { useWindowDimensions } from 'react-native';

const LOW = 480;

/** A phone on its side has no room for pictures beside what a sheet is for. */
export function useIsLowWindow(): boolean {
  return useWindowDimensions().height < LOW;
}
