/*
 * Shows a load failure with a way to retry, inside a nested theme context. Only `currentTheme` is
 * replaced; the other theme values come from the surrounding context, and the screen outside keeps
 * its own colours.
 */
import { StyleSheet, View } from 'react-native';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { LoadFailure } from '../../feedback/LoadFailure';
import { themeOfScheme } from '../../theme/Theme';
import { ThemeContext, useTheme } from '../../theme/useTheme';

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } });

/** In dark colours, as the ground of previews is dark in every theme. */
export function PreviewFailure({ onRetry }: { onRetry: () => void }) {
  const theme = { ...useTheme(), currentTheme: themeOfScheme(ColorThemeNames.dark) };
  return (
    <ThemeContext.Provider value={theme}>
      <View style={styles.fill}>
        <LoadFailure onRetry={onRetry} />
      </View>
    </ThemeContext.Provider>
  );
}
