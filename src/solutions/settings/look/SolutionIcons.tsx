/*
 * Shows the icons in titled groups below a search field, drawn in the draft's colour. The names
 * come from useSolutionIcons, are filtered by the debounced query and go through IconGroup to the
 * single Icon buttons. A tap writes the icon's name to the draft, and the changed draft then marks
 * that icon as selected. Scrolling feeds the same value as the colour list, so this list collapses
 * the preview too.
 */
import { memo, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getIconLabel } from '@/i18n/writing';
import { filterIconsByText } from '@/ui/choices/groupedIcons';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { DuotoneIcon } from '@/ui/icons/DuotoneIcon';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import { useTheme } from '@/ui/theme/useTheme';
import { usePreview } from './PreviewContext';
import { reportScroll } from './reportScroll';
import { useSolutionIcons } from './useSolutionIcons';

/**
 * In milliseconds. The field shows each letter at once, but the groups are filtered only after a
 * pause in typing.
 */
const SEARCH_DELAY = 500;

const useStyles = makeStyles(({ colors }) => ({
  // Always scrolls far enough to collapse the preview, even with few search results.
  content: { minHeight: '140%', padding: 16 },
  groups: { marginTop: 16 },
  group: { marginBottom: 16, gap: 4 },
  label: { textTransform: 'uppercase', color: colors.texts.gray },
  icons: { flexDirection: 'row', flexWrap: 'wrap' },
  icon: { alignItems: 'center', justifyContent: 'center', borderRadius: 1 },
  selected: { borderRadius: 18 },
  pressed: { opacity: 0.5 },
}));

export function SolutionIcons({ scrollRef }: { scrollRef: Animated.Value }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { isTablet } = useTheme().currentTheme;
  // Worked out once here and handed down, because all icons share the draft's colour, unlike the
  // items of the colour grid.
  const { adaptiveSolutionColor } = useColorDarkMode(usePreview().tempSolution.logo_color);
  const { groupedIcons } = useSolutionIcons();
  // The measured width lies inside the content's padding of 16 on each side. A window of 411
  // leaves 379, and 379 / 6 rounded down gives squares of 63. Six of them take 378 and fit in a
  // row, whereas a size rounded up to 64 would need 384 and wrap after five. Tablets get eight in
  // a row.
  const [{ width }, onLayout] = useComponentSize();
  const [query, setQuery] = useState('');
  const groups = filterIconsByText(groupedIcons, useDebounce(query, SEARCH_DELAY));

  return (
    <Animated.ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={reportScroll(scrollRef)}
      contentContainerStyle={styles.content}
    >
      <SearchInput value={query} onInputChange={setQuery} placeholder={t('common.search')} />
      <View onLayout={onLayout} style={styles.groups}>
        {groups.map(({ group, icons }) => (
          <View key={group} style={styles.group}>
            <SmallFont style={styles.label}>{group}</SmallFont>
            <IconGroup
              name={group}
              data={icons}
              color={adaptiveSolutionColor}
              iconSize={Math.floor(Number(width) / (isTablet ? 8 : 6))}
            />
            <ThinDivider />
          </View>
        ))}
      </View>
    </Animated.ScrollView>
  );
}

interface IconGroupProps {
  name: string;
  data: string[];
  color: string;
  iconSize: number;
}

/**
 * Each group is a radio group of its own for screen readers, but they all share the one logo_icon
 * of the draft, so choosing an icon here clears the mark in another group.
 */
function IconGroup({ name, data, color, iconSize }: IconGroupProps) {
  const styles = useStyles();
  const { tempSolution, onUpdateTempSolution } = usePreview();
  return (
    <View accessibilityRole="radiogroup" style={styles.icons}>
      {data.map((icon, index) => (
        <Icon
          key={icon}
          label={getIconLabel(icon, name, index)}
          icon={icon}
          color={color}
          iconSize={iconSize}
          selected={icon === tempSolution.logo_icon}
          onPress={onUpdateTempSolution}
        />
      ))}
    </View>
  );
}

interface IconProps {
  label: string;
  icon: string;
  color: string;
  /** The width and height of its square. */
  iconSize: number;
  selected: boolean;
  /**
   * Receives the icon's name, which is what the draft stores, not its label.
   */
  onPress: (key: 'logo_icon', icon: string) => void;
}

/**
 * Choosing another icon changes the props of the old and the new one only, while a new colour
 * renders every icon again. The square grows with the window, but the drawing in it stays at 30.
 */
const Icon = memo(function Icon({ label, icon, color, iconSize, selected, onPress }: IconProps) {
  const styles = useStyles();
  return (
    <Pressable
      testID={`glyph-${icon}`}
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={selected}
      onPress={() => onPress('logo_icon', icon)}
      style={({ pressed }) => [
        styles.icon,
        { width: iconSize, height: iconSize },
        selected && [styles.selected, { backgroundColor: withAlpha(color, 0.2) }],
        pressed && styles.pressed,
      ]}
    >
      <DuotoneIcon name={icon} size={30} color={color} />
    </Pressable>
  );
});
