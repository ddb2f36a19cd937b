import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Pressable, View } from 'react-native';
import { getStores } from '@/stores/getStores';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    height: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.bottomBarDivider,
    backgroundColor: colors.container.tab,
  },
  tab: { flex: 1, maxWidth: centredContent.maxWidth / 3, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  mark: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 4,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colors.icon.primary,
  },
}));

export function HomeTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  const styles = useStyles();
  const { colors, text } = useTheme().currentTheme;

  const open = (route: (typeof state.routes)[number], isActive: boolean) => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (isActive || event.defaultPrevented) return;
    // Otherwise, the next page shows the search field too, and takes the focus, before it closes the search.
    getStores().solutionListStore.setIsAllSolutionsSearchShow(false);
    navigation.navigate(route.name);
  };

  return (
    <View role="tablist" style={styles.row}>
      {state.routes.map((route, index) => {
        const isActive = index === state.index;
        return (
          <Pressable
            key={route.key}
            testID={route.name}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => open(route, isActive)}
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
          >
            <Typography
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              numberOfLines={1}
              fontSize={text.small.size}
              fontWeight={isActive ? 700 : text.small.weight}
              color={colors.texts.inputText}
              style={{ opacity: isActive ? 1 : 0.5 }}
            >
              {descriptors[route.key]?.options.title ?? route.name}
            </Typography>
            {isActive ? <View style={styles.mark} /> : null}
          </Pressable>
        );
      })}
    </View>
  );
}
