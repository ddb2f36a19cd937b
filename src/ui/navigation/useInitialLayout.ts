import { useWindowDimensions } from 'react-native';

const SHEET_WIDTH = 640;

/** The `initialLayout` of tabs: until they are measured, they would all lie at the left edge. */
export function useInitialLayout(isInSheet: boolean) {
  const { width } = useWindowDimensions();
  return { width: isInSheet ? Math.min(width, SHEET_WIDTH) : width };
}
