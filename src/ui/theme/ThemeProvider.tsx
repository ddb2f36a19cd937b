import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { getIsTablet } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';
import { useDeviceScheme } from '@/platform/useDeviceScheme';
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
  const deviceScheme = useDeviceScheme();
  const [chosenScheme, setChosenScheme] = useState<string | null>();
  // Until the preference is read, too.
  const followsDevice =
    chosenScheme === undefined || userPreferencesStore.colorSchemeName === ColorThemeNames.system;
  const currentTheme = themeOfScheme(followsDevice ? deviceScheme : chosenScheme);
  const isTablet = useSyncExternalStore(subscribeToWindow, getIsTablet, getIsTablet);
  const areFontsReady = useFonts();
  usePageTheme(currentTheme, followsDevice);

  useEffect(() => {
    const applyPreference = (preference: string | null) => {
      const isFixed = preference === ColorThemeNames.light || preference === ColorThemeNames.dark;
      userPreferencesStore.setColorSchemeName(isFixed ? preference : ColorThemeNames.system);
      setChosenScheme(preference);
    };
    // Ignore a preference that cannot be read.
    keyValueStore.getItem(THEME_SCHEME_KEY).then(applyPreference, () => applyPreference(null));
  }, [userPreferencesStore]);

  const value = useMemo(
    () => ({
      currentTheme: themeForLayout(currentTheme, isTablet),
      setScheme: setChosenScheme,
    }),
    [currentTheme, isTablet],
  );

  return <ThemeContext.Provider value={value}>{areFontsReady ? children : null}</ThemeContext.Provider>;
});
