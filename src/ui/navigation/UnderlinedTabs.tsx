import { Pressable, ScrollView, View } from 'react-native';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props<Key extends string> = {
  tabs: readonly { key: Key; title: string }[];
  selected: Key;
  /** Also called for the selected tab. */
  onPress: (key: Key) => void;
  maxTabWidth?: number;
  /** The colour of the line under the selected tab; the theme's primary colour by default. */
  color?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  bar: {
    flexGrow: 0,
    flexShrink: 0,
    height: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.bottomBarDivider,
    backgroundColor: colors.container.tab,
  },
  row: { flexGrow: 1, flexDirection: 'row', justifyContent: 'center' },
  tab: { flexGrow: 1, flexBasis: 0, minWidth: 'auto', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  title: { paddingHorizontal: 12 },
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

/** The tabs at the top of a screen; they scroll when they do not fit. */
export function UnderlinedTabs<Key extends string>({
  tabs,
  selected,
  onPress,
  maxTabWidth,
  color,
}: Props<Key>) {
  const styles = useStyles();
  const { colors, text } = useTheme().currentTheme;
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.bar}
      contentContainerStyle={styles.row}
    >
      {tabs.map(({ key, title }) => {
        const isActive = key === selected;
        return (
          <Pressable
            key={key}
            testID={key}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => onPress(key)}
            style={({ pressed }) => [styles.tab, { maxWidth: maxTabWidth }, pressed && styles.pressed]}
          >
            <Typography
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              numberOfLines={1}
              fontSize={text.small.size}
              fontWeight={isActive ? 700 : text.small.weight}
              color={colors.texts.inputText}
              style={[styles.title, { opacity: isActive ? 1 : 0.5 }]}
            >
              {title}
            </Typography>
            {isActive ? <View style={[styles.mark, color ? { backgroundColor: color } : null]} /> : null}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}
