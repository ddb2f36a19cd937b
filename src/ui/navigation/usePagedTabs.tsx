import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import type { ReactElement } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { isMotionReduced } from '@/platform/reducedMotion';
import { SHEET_WIDTH } from '../sheets/sheetWidth';
import { TabPage } from './TabPage';

const screenLayout = ({ children }: { children: ReactElement }) => <TabPage>{children}</TabPage>;

/** The props of a navigator whose pages lie side by side. */
export function usePagedTabs(isInSheet: boolean, options: MaterialTopTabNavigationOptions) {
  const { width } = useWindowDimensions();
  return {
    // Until they are measured, the pages would all lie at the left edge.
    initialLayout: { width: isInSheet ? Math.min(width, SHEET_WIDTH) : width },
    // In browsers they would take the focus from any input whenever they change their width, also when another screen hides
    // them.
    keyboardDismissMode: Platform.OS === 'web' ? ('none' as const) : ('auto' as const),
    screenLayout,
    screenOptions: { animationEnabled: !isMotionReduced(), ...options },
  };
}
