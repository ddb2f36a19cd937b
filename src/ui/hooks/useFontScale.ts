import { useWindowDimensions } from 'react-native';

const LARGEST = 2;

/** The system's text size, from 1 to 2: multiply heights that are fixed for one size of text by it. */
export function useFontScale(): number {
  return Math.min(Math.max(useWindowDimensions().fontScale || 1, 1), LARGEST);
}
