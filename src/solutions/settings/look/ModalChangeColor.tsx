/*
 * Lets the user try out a colour and an icon on a large preview before either is saved.
 * PreviewProvider holds the draft, Content reads it through usePreview, and the two tabs write to
 * it, so a tap on a colour recolours the header, the preview and the tab labels at once. The lists
 * and the preview also share one Animated.Value: the lists report their scroll offset into it, and
 * the preview derives its height and icon scale from it.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';
import { FAIconAnimated } from '@/ui/icons/FAIconAnimated';
import { usePagedTabs } from '@/ui/navigation/usePagedTabs';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { useTheme } from '@/ui/theme/useTheme';
import { getTabNavigationOptions } from './getTabNavigationOptions';
import { usePreview } from './PreviewContext';
import { PreviewProvider } from './PreviewProvider';
import { SolutionColors } from './SolutionColors';
import { SolutionIcons } from './SolutionIcons';

const H_MAX_HEIGHT = 250;
const H_MIN_HEIGHT = 72;
/**
 * The scroll offset at which the preview is fully collapsed: 250 - 72 = 178.
 */
const H_SCROLL_DISTANCE = H_MAX_HEIGHT - H_MIN_HEIGHT;
/** Includes the headers above. */
const ROOM_FOR_LIST = 380;
/** With less, the preview would push the search for icons out of sight: while typing on a phone that lies on its side. */
const LEAST_ROOM = 240;

/**
 * Created once at module level, since a navigator made during a render would be a new component
 * type each time and would remount both tabs.
 */
const Tabs = createMaterialTopTabNavigator<Record<string, undefined>>();

/** The sheet for choosing a solution's colour and icon. */
export function ModalChangeColor() {
  // Content has to be a child of the provider: usePreview in this component would find only the
  // context's default, whose functions do nothing.
  return (
    <PreviewProvider>
      <Content />
    </PreviewProvider>
  );
}

function Content() {
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  const { tempSolution, onSubmit, leave } = usePreview();
  const { adaptiveSolutionColor } = useColorDarkMode(tempSolution.logo_color);
  const pagedTabs = usePagedTabs(
    true,
    getTabNavigationOptions({ primaryColor: adaptiveSolutionColor, currentTheme }),
  );
  // The initialiser runs on the first render only, so both lists and the preview keep the same
  // value across re-renders.
  const [scroll] = useState(() => new Animated.Value(0));

  return (
    <View testID="solution-look" style={{ flex: 1 }}>
      <ModalHeader
        title={t('solution-edit.solution-edit-icon')}
        headerColor={adaptiveSolutionColor}
        onCancel={leave}
        rightComponent="done"
        rightComponentAction={() => void onSubmit()}
      />
      <Preview scroll={scroll} color={adaptiveSolutionColor} icon={tempSolution.logo_icon} />
      <Tabs.Navigator {...pagedTabs}>
        <Tabs.Screen name="SolutionsColors" options={{ title: titleCase(t('solution-edit.edit-color')) }}>
          {() => <SolutionColors scrollRef={scroll} />}
        </Tabs.Screen>
        <Tabs.Screen name="SolutionIcon" options={{ title: titleCase(t('solution-edit.edit-icon')) }}>
          {() => <SolutionIcons scrollRef={scroll} />}
        </Tabs.Screen>
      </Tabs.Navigator>
    </View>
  );
}

/** A live preview of the icon. It shrinks while the list below is scrolled. */
function Preview({ scroll, color, icon }: { scroll: Animated.Value; color: string; icon: string }) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  // The height left over by the keyboard. A room of 800 gives the full 250, 500 gives 500 - 380 =
  // 120, and 300 would give -80, which is raised to 72.
  const room = useWindowDimensions().height - useKeyboardHeight();
  // Shrinks in low windows and above the keyboard, to leave enough space for the lists.
  const height = Math.max(H_MIN_HEIGHT, Math.min(H_MAX_HEIGHT, room - ROOM_FOR_LIST));
  // Goes from 1 at the lowest height to 5 at the full one. A height of 120 gives 1 + 4 * 48 / 178,
  // about 2.1.
  const scale = 1 + (4 * (height - H_MIN_HEIGHT)) / H_SCROLL_DISTANCE;
  // Maps offsets 0 to 178 onto a range and holds the ends beyond it, so neither overscroll nor a
  // long list pushes the size past its limits. Halfway, at 89, a height of 250 has become 161 and
  // a scale of 5 has become 3.
  const follow = (from: number, to: number) =>
    scroll.interpolate({ inputRange: [0, H_SCROLL_DISTANCE], outputRange: [from, to], extrapolate: 'clamp' });
  // Must stay below the hooks above, which have to run on every render, also when nothing is
  // shown.
  if (room < LEAST_ROOM) return null;
  return (
    <Animated.View
      style={{
        height: follow(height, H_MIN_HEIGHT),
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isLightTheme ? colors.container.background : colors.main.preview,
      }}
    >
      <Animated.View style={{ transform: [{ scale: follow(scale, 1) }] }}>
        <FAIconAnimated iconName={icon} iconColor={color} />
      </Animated.View>
    </Animated.View>
  );
}
