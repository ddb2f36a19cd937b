import { useWindowDimensions } from 'react-native';
import { LARGEST_FONT_SCALE } from '../theme/FontSize';

/** The system's font scale, from 1 to 2. Multiply fixed heights by it. */
export function useFontScale(): number {
  return Math.min(Math.max(useWindowDimensions().fontScale || 1, 1), LARGEST_FONT_SCALE);
}
