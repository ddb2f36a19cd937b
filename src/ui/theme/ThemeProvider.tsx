import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useColorScheme } from 'react-native';
import { ColorThemeNames } from '@/model/ColorThemeNames';
import { keyValueStore } from '@/platform/keyValueStore';
import { useStores } from '@/stores/useStores';
import { themeOfScheme } from './Theme';
import { ThemeContext } from './useTheme';
import { useFonts } from './useFonts';
import { usePageTheme } from './usePageTheme';

export const THEME_SCHEME_KEY = 'theme-scheme';

export function ThemeProvider({ children }: { children: ReactNode }) {
  const { userPreferencesStore } = useStores();
  const deviceScheme = useColorScheme();
  const latestDeviceScheme = useRef(deviceScheme);
  const [currentTheme, setCurrentTheme] = useState(() => themeOfScheme(deviceScheme));
  const [isFirstPass, setIsFirstPass] = useState(true);
  const areFontsReady = useFonts();
  usePageTheme(currentTheme);

  const setScheme = useCallback(
    (schemeName: string | null | undefined) => setCurrentTheme(themeOfScheme(schemeName)),
    [],
  );

  useEffect(() => {
    let isMounted = true;
    const applyPreference = (preference: string | null) => {
      if (!isMounted) return;
      const isFixed = preference === ColorThemeNames.light || preference === ColorThemeNames.dark;
      userPreferencesStore.setColorSchemeName(isFixed ? preference : ColorThemeNames.system);
      setScheme(isFixed ? preference : latestDeviceScheme.current);
    };
    // An unreadable preference counts as none.
    keyValueStore.getItem(THEME_SCHEME_KEY).then(applyPreference, () => applyPreference(null));
    setIsFirstPass(false);
    return () => {
      isMounted = false;
    };
  }, [setScheme, userPreferencesStore]);

  useEffect(() => {
    latestDeviceScheme.current = deviceScheme;
    if (userPreferencesStore.colorSchemeName === ColorThemeNames.system) setScheme(deviceScheme);
  }, [deviceScheme, setScheme, userPreferencesStore]);

  const value = useMemo(() => ({ currentTheme, setScheme }), [currentTheme, setScheme]);

  return (
    <ThemeContext.Provider value={value}>
      {isFirstPass || !areFontsReady ? null : children}
    </ThemeContext.Provider>
  );
}
