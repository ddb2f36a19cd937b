import { useEffect } from 'react';
import { Appearance } from 'react-native';
import type { Theme } from './Theme';

/** Gives the app's colour scheme to what the system draws, such as alerts and keyboards. */
export function usePageTheme({ isLightTheme }: Theme, followsDevice: boolean): void {
  const scheme = isLightTheme ? 'light' : 'dark';
  // With a scheme of its own, the app would hear nothing of the device's changes.
  useEffect(() => Appearance.setColorScheme(followsDevice ? 'unspecified' : scheme), [followsDevice, scheme]);
}
