import { useColorScheme } from 'react-native';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { useStores } from './useStores';

/** The current colour scheme, where the preference "system" means that of the device. */
export function useColorSchemeName(): 'light' | 'dark' {
  const { colorSchemeName } = useStores().userPreferencesStore;
  const deviceScheme = useColorScheme();
  if (colorSchemeName !== ColorThemeNames.system) return colorSchemeName;
  return deviceScheme === 'light' ? 'light' : 'dark';
}
