import { useTheme } from '../theme/useTheme';

/** Whether to show the tablet layout. Follows a browser window that changes its size. */
export function useIsTablet(): boolean {
  return useTheme().currentTheme.isTablet;
}
