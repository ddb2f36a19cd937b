/*
 * Builds the look of the colour and icon tabs from the theme and a colour that the caller has
 * already adapted to it. Labels and indicator follow that colour, so they change with the draft.
 */
import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { limitFontSize } from '@/ui/theme/limitFontSize';
import type { Theme } from '@/ui/theme/Theme';

interface Arguments {
  primaryColor: string;
  currentTheme: Theme;
}

/** The options of the tabs below the preview, in the selected colour. */
export function getTabNavigationOptions({
  primaryColor,
  currentTheme: { colors, text, isLightTheme },
}: Arguments): MaterialTopTabNavigationOptions {
  // With lazy, a tab is mounted on its first visit, which also puts off the import of the icons.
  // The bar gives no feedback on a press, and a border replaces its shadow.
  return {
    lazy: true,
    tabBarActiveTintColor: primaryColor,
    tabBarInactiveTintColor: withAlpha(isLightTheme ? colors.texts.darkBlue : colors.main.light, 0.5),
    tabBarIndicatorStyle: { backgroundColor: primaryColor },
    tabBarLabelStyle: {
      textTransform: 'none',
      fontFamily: text.family.medium,
      fontWeight: '500',
      fontSize: limitFontSize(text.small.size, COMPACT_FONT_SCALE),
    },
    tabBarPressColor: 'transparent',
    tabBarPressOpacity: 1,
    tabBarStyle: {
      backgroundColor: colors.materialColorPalette.colorBackground,
      borderBottomWidth: 1,
      borderBottomColor: colors.dividers.headerDivider,
      elevation: 0,
      shadowOpacity: 0,
    },
    sceneStyle: { backgroundColor: colors.materialColorPalette.colorBackground },
  };
}
