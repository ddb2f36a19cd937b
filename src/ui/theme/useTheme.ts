import { createContext, useContext } from 'react';
import { lightTheme, type Theme } from './Theme';

export type ThemeContextValue = {
  currentTheme: Theme;
  /** Takes "light" or "dark"; resolve "system" to the device's scheme first. */
  setScheme: (schemeName: string | null | undefined) => void;
};

export const ThemeContext = createContext<ThemeContextValue>({
  currentTheme: lightTheme,
  setScheme: () => undefined,
});

export function useTheme(): ThemeContextValue {
  return useContext(ThemeContext);
}
