/*
 * Builds the look of a tab bar and its scenes from one accent colour and the theme. It is a plain
 * function, not a hook, so a component must call it again with the new theme when the theme
 * changes.
 */
import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { limitFontSize } from '../theme/limitFontSize';
import type { Theme } from '../theme/Theme';

/** The options of tabs within a sheet, in the given colour. */
export function accountTopBarStyle(
  color: string,
  { colors, text, isLightTheme }: Theme,
): MaterialTopTabNavigationOptions {
  // The active label and the indicator share the accent colour. `elevation` gives the bar its
  // shadow on Android, where the shadow opacity and radius have no effect.
  return {
    tabBarActiveTintColor: color,
    tabBarInactiveTintColor: colors.main.inactive,
    tabBarLabelStyle: {
      fontFamily: text.family.regular,
      fontSize: limitFontSize(text.small.size, COMPACT_FONT_SCALE),
      fontWeight: text.small.weight,
      textTransform: 'none',
    },
    tabBarIndicatorStyle: { backgroundColor: color, borderTopLeftRadius: 2, borderTopRightRadius: 2 },
    tabBarStyle: {
      backgroundColor: colors.materialColorPalette.colorBackground,
      borderBottomWidth: 2,
      borderBottomColor: ColorsMaterialPalette.grey[isLightTheme ? 175 : 550],
      shadowColor: isLightTheme ? colors.main.dark : colors.main.light,
      shadowOpacity: 0.1,
      shadowRadius: 8,
      elevation: 3,
    },
    sceneStyle: { backgroundColor: colors.materialColorPalette.colorBackground },
  };
}
