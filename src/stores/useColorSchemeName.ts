import { useColorScheme } from 'react-native';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { useStores } from './useStores';

/** The scheme in force, with the preference "system" resolved. Call it from an observer. */
export function useColorSchemeName(): 'light' | 'dark' {
  const { colorSchemeName } = useStores().userPreferencesStore;
  const deviceScheme = useColorScheme();
  if (colorSchemeName !== ColorThemeNames.system) return colorSchemeName;
  return deviceScheme === 'light' ? 'light' : 'dark';
}
