import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { PixelRatio, useWindowDimensions } from 'react-native';
import { isAndroid, isIOS } from '@/platform/device';
import { sheetPresentation } from '@/platform/sheetPresentation';
import { TITLE_FONT_SCALE } from '../theme/FontSize';
import { limitFontSize } from '../theme/limitFontSize';
import type { Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { MARGIN_IN_HEADER, NavigationBack } from './NavigationBack';

export const ANDROID_ANIMATION_NONE: NativeStackNavigationOptions = isAndroid ? { animation: 'none' } : {};

/** Only iOS leaves it to the app to scale the titles of native headers. */
function getTitleSize(size: number, fontScale: number): number {
  // The native header takes whole numbers.
  return Math.round(limitFontSize(size, TITLE_FONT_SCALE) * (isIOS ? fontScale : 1));
}

export function defineFormSheetOptions({
  currentTheme,
}: {
  currentTheme: Theme;
}): NativeStackNavigationOptions {
  const { presentation, drawsOwnFrame } = sheetPresentation;
  return {
    presentation,
    headerTitle: '',
    headerShown: false,
    contentStyle: {
      backgroundColor: drawsOwnFrame
        ? currentTheme.colors.materialColorPalette.colorBackground
        : 'transparent',
    },
  };
}

export function defaultStackHeader({ theme }: { theme: Theme }): NativeStackNavigationOptions {
  return {
    headerShown: true,
    headerShadowVisible: false,
    headerStyle: { backgroundColor: theme.colors.container.header },
    headerTitleStyle: {
      fontFamily: theme.text.family.medium,
      fontSize: getTitleSize(theme.text.normal.size, PixelRatio.getFontScale()),
      color: theme.colors.main.light,
    },
    headerTintColor: theme.colors.main.light,
    headerTitleAlign: 'center',
  };
}

/** The header options of the member's own screens: the profile and the "More" tab. */
export function useGlobalNavigationOptions() {
  const { colors, text } = useTheme().currentTheme;
  const { fontScale } = useWindowDimensions();
  return ({ navigation }: { navigation: { goBack: () => void } }): NativeStackNavigationOptions => ({
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    headerTitleStyle: {
      fontFamily: text.family.medium,
      fontSize: getTitleSize(text.medium.size, fontScale),
      fontWeight: '500',
      color: colors.main.light,
    },
    headerStyle: { backgroundColor: colors.container.header },
    headerLeft: () => <NavigationBack leftMargin={MARGIN_IN_HEADER} onPress={() => navigation.goBack()} />,
    contentStyle: { backgroundColor: colors.materialColorPalette.colorBackground },
  });
}

interface ExtraOptions extends NativeStackNavigationOptions {
  fontScale?: number;
}

interface NativeDefaultOptions {
  navigation: { goBack: () => void };
  theme: Theme;
  extraOptions?: ExtraOptions;
}

/** The header options of the sign-in screens; `extraOptions` overrides any of them. */
function nativeDefaultOptions({
  navigation,
  theme,
  extraOptions: { fontScale = 1, ...extra } = {},
}: NativeDefaultOptions): NativeStackNavigationOptions {
  const { colors, text } = theme;
  const background = { backgroundColor: colors.materialColorPalette.colorBackground };
  return {
    headerShadowVisible: false,
    gestureEnabled: false,
    headerShown: true,
    headerTitleAlign: 'center',
    headerLeft: () => <NavigationBack color={colors.main.primary} onPress={() => navigation.goBack()} />,
    ...extra,
    headerStyle: Object.assign({}, background, extra.headerStyle),
    contentStyle: [background, extra.contentStyle],
    headerTitleStyle: Object.assign(
      { fontFamily: text.family.medium, color: colors.texts.regular, fontSize: getTitleSize(18, fontScale) },
      extra.headerTitleStyle,
    ),
  };
}

/** `nativeDefaultOptions` with the current theme and font scale. */
export function useNativeDefaultOptions() {
  const { currentTheme } = useTheme();
  const { fontScale } = useWindowDimensions();
  return {
    getNativeDefaultOptions: ({ navigation, extraOptions }: Omit<NativeDefaultOptions, 'theme'>) =>
      nativeDefaultOptions({ navigation, theme: currentTheme, extraOptions: { fontScale, ...extraOptions } }),
  };
}
