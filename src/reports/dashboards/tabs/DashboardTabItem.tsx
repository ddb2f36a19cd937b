/*
 * Draws one tab of the strip and reports presses and layout changes to its parent together with
 * the tab's id. It keeps no state: the parent says whether the tab is active, and that decides the
 * underline, the name's colour and the selected state given to assistive technology.
 */
import { type LayoutChangeEvent, Pressable, View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  tabId: string;
  tabName: string;
  /** The colour of the current tab. */
  color: string;
  isActive: boolean;
  /**
   * Both callbacks receive the tab's id, so the parent can hand the same two functions to all tabs
   * instead of making a pair for each.
   */
  onPress: (tabId: string) => void;
  onLayout: (tabId: string, event: LayoutChangeEvent) => void;
}

/**
 * `line` has its border of 2 points even when inactive, just transparent. Choosing a tab therefore
 * changes a colour and not the height, and the name doesn't jump.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  tab: { justifyContent: 'center', maxWidth: 260, height: 48, paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  line: { paddingVertical: 6, borderBottomWidth: 2, borderBottomColor: 'transparent' },
  name: {
    fontWeight: '500',
    color: isLightTheme ? colors.texts.darkBlue : ColorsMaterialPalette.grey[350],
  },
}));

/** One tab of a dashboard. */
export function DashboardTabItem({ tabId, tabName, color, isActive, onPress, onLayout }: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  return (
    <Pressable
      testID="dashboard-tab"
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={() => onPress(tabId)}
      onLayout={(event) => onLayout(tabId, event)}
      style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
    >
      <View style={[styles.line, isActive && { borderBottomColor: color }]}>
        <MediumFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          numberOfLines={1}
          style={[styles.name, isActive && { color: solutionTextColor(color, currentTheme) }]}
        >
          {tabName}
        </MediumFont>
      </View>
    </Pressable>
  );
}
