import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { limitFontSize } from '@/ui/theme/limitFontSize';
import type { Theme } from '@/ui/theme/Theme';

interface Arguments {
  theme: Theme;
  primaryColor: string;
}

/** The options of the tabs in the sheet that creates a field. */
export function getCreateFieldTabOptions({
  theme,
  primaryColor,
}: Arguments): MaterialTopTabNavigationOptions {
  const { colors, text, isLightTheme } = theme;
  return {
    lazy: true,
    swipeEnabled: false,
    tabBarLabelStyle: {
      fontFamily: text.family.bold,
      fontSize: limitFontSize(text.medium.size, COMPACT_FONT_SCALE),
      textTransform: 'none',
    },
    tabBarIndicatorStyle: { backgroundColor: primaryColor },
    tabBarActiveTintColor: isLightTheme ? colors.texts.darkBlue : colors.main.light,
    tabBarInactiveTintColor: isLightTheme ? colors.texts.mediumGray : withAlpha(colors.main.light, 0.6),
    tabBarStyle: { backgroundColor: colors.materialColorPalette.colorBackground },
  };
}
