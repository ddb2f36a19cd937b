import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { Theme } from './Theme';
import { useTheme } from './useTheme';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Returns a hook that provides the styles for the current theme; they are created once per theme. */
export function makeStyles<Styles extends NamedStyles>(
  build: (theme: Theme) => Styles & NamedStyles,
): () => Readonly<Styles> {
  const stylesByTheme = new Map<Theme, Readonly<Styles>>();
  return function useStyles() {
    const { currentTheme } = useTheme();
    let styles = stylesByTheme.get(currentTheme);
    if (!styles) {
      styles = StyleSheet.create(build(currentTheme)) as Readonly<Styles>;
      stylesByTheme.set(currentTheme, styles);
    }
    return styles;
  };
}
