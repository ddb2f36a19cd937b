import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Appearance, Dimensions, useColorScheme } from 'react-native';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { getIsTablet } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';
import { useStores } from '@/stores/useStores';
import { themeForLayout, themeOfScheme } from './Theme';
import { useFonts } from './useFonts';
import { usePageTheme } from './usePageTheme';
import { ThemeContext } from './useTheme';

export const THEME_SCHEME_KEY = 'theme-scheme';

function subscribeToWindow(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

export const ThemeProvider = observer(function ThemeProvider({ children }: { children: ReactNode }) {
  const { userPreferencesStore } = useStores();
  const deviceScheme = useColorScheme();
  const [knownDeviceScheme, setKnownDeviceScheme] = useState(deviceScheme);
  const [currentTheme, setCurrentTheme] = useState(() => themeOfScheme(deviceScheme));
  const isTablet = useSyncExternalStore(subscribeToWindow, getIsTablet, getIsTablet);
  const areFontsReady = useFonts();
  usePageTheme(currentTheme);

  if (deviceScheme !== knownDeviceScheme) {
    setKnownDeviceScheme(deviceScheme);
    if (userPreferencesStore.colorSchemeName === ColorThemeNames.system) {
      setCurrentTheme(themeOfScheme(deviceScheme));
    }
  }

  useEffect(() => {
    const applyPreference = (preference: string | null) => {
      const isFixed = preference === ColorThemeNames.light || preference === ColorThemeNames.dark;
      userPreferencesStore.setColorSchemeName(isFixed ? preference : ColorThemeNames.system);
      setCurrentTheme(themeOfScheme(isFixed ? preference : Appearance.getColorScheme()));
    };
    // Ignore a preference that cannot be read.
    keyValueStore.getItem(THEME_SCHEME_KEY).then(applyPreference, () => applyPreference(null));
  }, [userPreferencesStore]);

  const value = useMemo(
    () => ({
      currentTheme: themeForLayout(currentTheme, isTablet),
      setScheme: (schemeName: string | null | undefined) => setCurrentTheme(themeOfScheme(schemeName)),
    }),
    [currentTheme, isTablet],
  );

  return <ThemeContext.Provider value={value}>{areFontsReady ? children : null}</ThemeContext.Provider>;
});
