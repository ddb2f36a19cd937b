import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { useDeviceScheme } from '@/platform/useDeviceScheme';
import { useStores } from './useStores';

/** The current colour scheme, where the preference "system" means that of the device. */
export function useColorSchemeName(): 'light' | 'dark' {
  const { colorSchemeName } = useStores().userPreferencesStore;
  const deviceScheme = useDeviceScheme();
  if (colorSchemeName !== ColorThemeNames.system) return colorSchemeName;
  return deviceScheme === 'light' ? 'light' : 'dark';
}
