/*
 * Draws a count as a coloured badge, optionally with a text label tucked under each side. If the
 * counted field is gone, an error hint takes the place of the whole row.
 */
import { View } from 'react-native';
import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

type Props = {
  count?: number | string;
  color?: string | null;
  /**
   * Without this, prefix and suffix are ignored even when they are set.
   */
  isIncludeLabels?: boolean;
  prefix?: string | null;
  suffix?: string | null;
  /** The counted field was deleted. */
  isUnlinkedField?: boolean;
  /**
   * Matters only for the error hint of an unlinked field.
   */
  shouldShowToolTip?: boolean;
  littleSize?: boolean;
  isDark?: boolean;
};

/** How far the labels overlap with the badge. */
const OVERLAP = 8;

/**
 * Each label reaches 8 under the badge, and its padding of 16 on that side leaves 8 visible beside
 * the text, the same as on its outer side. The badge needs its zIndex because the suffix is drawn
 * later and would otherwise cover its edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%' },
  label: {
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.container.fieldTag,
  },
  darkLabel: { backgroundColor: colors.border.primary },
  prefix: { marginRight: -OVERLAP, paddingRight: 2 * OVERLAP },
  suffix: { marginLeft: -OVERLAP, paddingLeft: 2 * OVERLAP },
  badge: {
    zIndex: 1,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 4,
  },
}));

/** A count as a badge between its two labels. */
export function Counter({
  count = 0,
  color,
  isIncludeLabels = false,
  prefix,
  suffix,
  isUnlinkedField = false,
  shouldShowToolTip = false,
  littleSize = false,
  isDark = false,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // This return has to stay below the hooks, so that they run in the same order whether or not the
  // field is linked.
  if (isUnlinkedField) {
    return <TooltipErrorInfo infoIconSize={littleSize ? 16 : 19} shouldShowToolTip={shouldShowToolTip} />;
  }
  // An empty colour also falls back to the theme's. The text colour is derived from this result,
  // so it suits the fallback too.
  const badgeColor = color || colors.main.dark;
  // The height of badge and labels, and the least width of the badge, which makes it square until
  // a long count widens it.
  const side = littleSize ? 24 : 32;
  const label = [styles.label, { height: side }, isDark && styles.darkLabel];
  return (
    <View style={styles.row}>
      {isIncludeLabels && prefix ? (
        <View testID="prefix" style={[label, styles.prefix]}>
          <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1}>
            {prefix}
          </SmallFont>
        </View>
      ) : null}
      <View
        testID={`count-item${count}`}
        style={[styles.badge, { minWidth: side, height: side, backgroundColor: badgeColor }]}
      >
        <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={{ color: getTextColorOn(badgeColor) }}>
          {count}
        </SmallFont>
      </View>
      {isIncludeLabels && suffix ? (
        <View testID="suffix" style={[label, styles.suffix]}>
          <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1}>
            {suffix}
          </SmallFont>
        </View>
      ) : null}
    </View>
  );
}
