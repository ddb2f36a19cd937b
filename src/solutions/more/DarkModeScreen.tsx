import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { keyValueStore } from '@/platform/keyValueStore';
import { statusBar } from '@/platform/statusBar';
import { useDeviceScheme } from '@/platform/useDeviceScheme';
import { useStores } from '@/stores/useStores';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { THEME_SCHEME_KEY } from '@/ui/theme/ThemeProvider';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ isTablet }) => ({
  screen: { flex: 1, paddingVertical: 16, paddingHorizontal: isTablet ? 144 : 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  pressed: { opacity: 0.6 },
}));

const choices = [
  { name: ColorThemeNames.system, title: 'solutions.more.dark-mode.device-settings-title', testID: '' },
  { name: ColorThemeNames.light, title: 'solutions.more.dark-mode.light-mode-title', testID: 'light' },
  { name: ColorThemeNames.dark, title: 'solutions.more.dark-mode.dark-mode-title', testID: 'dark' },
] as const;

/** Selects the colour scheme: system, light or dark. */
export const DarkModeScreen = observer(function DarkModeScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { userPreferencesStore } = useStores();
  const { currentTheme, setScheme } = useTheme();
  const deviceScheme = useDeviceScheme();
  const { colorSchemeName: choice } = userPreferencesStore;
  const scheme = choice === ColorThemeNames.system ? deviceScheme : choice;
  const isLight = scheme !== ColorThemeNames.dark;
  const backgroundColor = useFadingGround(isLight);

  useEffect(() => statusBar.setContent('light'), [currentTheme.isLightTheme]);

  const choose = async (name: ColorThemeNames) => {
    userPreferencesStore.setColorSchemeName(name);
    setScheme(name === ColorThemeNames.system ? deviceScheme : name);
    await keyValueStore.setItem(THEME_SCHEME_KEY, name);
  };

  return (
    <Animated.View accessibilityRole="radiogroup" style={[styles.screen, { backgroundColor }]}>
      {choices.map(({ name, title, testID }) => (
        <TitleItem
          key={name}
          testID={`title-item-${testID}`}
          titleText={t(title)}
          hasCheckMarkIcon={name === choice}
          isLightTheme={isLight}
          onPress={() => void choose(name)}
        />
      ))}
    </Animated.View>
  );
});

function useFadingGround(isLight: boolean) {
  const [progress] = useState(() => new Animated.Value(isLight ? 1 : 0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: isLight ? 1 : 0,
      duration: 350,
      easing: Easing.sin,
      // The native driver cannot animate colours.
      useNativeDriver: false,
    }).start();
  }, [isLight, progress]);
  return progress.interpolate({
    inputRange: [0, 1],
    outputRange: [ColorsMaterialPalette.grey[900], Colors.custom1],
  });
}

interface ItemProps {
  testID: string;
  titleText: string;
  hasCheckMarkIcon: boolean;
  isLightTheme: boolean;
  onPress: () => void;
}

function TitleItem({ testID, titleText, hasCheckMarkIcon, isLightTheme, onPress }: ItemProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="radio"
      aria-checked={hasCheckMarkIcon}
      disabled={hasCheckMarkIcon}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <MediumFont style={{ color: isLightTheme ? ColorsMaterialPalette.darkBlue[650] : colors.main.light }}>
        {titleText}
      </MediumFont>
      <RoundBox
        selected={hasCheckMarkIcon}
        color={ColorsMaterialPalette.darkBlue[isLightTheme ? 400 : 300]}
      />
    </Pressable>
  );
}
