/*
 * Draws a pressable row with an icon, a title, optional help text, components at either side and a
 * summary below. The `item` carries the content and the press handlers, while the other props set
 * how the row looks and what it reports to screen readers. Accessibility actions come from the
 * nearest `RowActions` around it, so a swipe or drag offered there is also reachable on this
 * element. Selection is held by the caller: the row only reflects `isSelected` and `isPressed`.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { pressedState } from '../buttons/pressedState';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { ExtraSmallFont, MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { ActionItemDescription, type DescriptionItem } from './ActionItemDescription';
import { useRowActions } from './RowActions';

export type ActionItem = {
  title: string;
  icon?: ReactNode;
  onPress?: () => void;
  onLongPress?: () => void;
  marginBottom?: number;
  boldTitle?: boolean;
  /**
   * Goes through `readableColor` for the current theme before it colours the title, and overrides
   * the grey of a coming-soon title because it stands later in the style array.
   */
  activeColor?: string;
  /** A second line under the title. */
  helpText?: string | null;
  /** The row's name in the touch breadcrumbs of error reports; the title by default. */
  touchLabel?: string;
  descriptionItems?: readonly DescriptionItem[];
};

export type ActionListItemProps = {
  item: ActionItem;
  rightComponent?: ReactNode;
  leftComponent?: ReactNode;
  renderIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  isDisabled?: boolean;
  testID?: string;
  /**
   * Changes only the looks; a row that must not react to presses needs `isDisabled` as well.
   */
  comingSoon?: boolean;
  /** For the rows of a single choice. */
  isSelected?: boolean;
  /** For a row that switches something on and off. */
  isPressed?: boolean;
};

/**
 * `underTitle` lines the summary up with the title: 32 for the icon plus its margin of 8 makes 40.
 * Change them together.
 */
const useStyles = makeStyles(({ colors, text }) => ({
  column: { justifyContent: 'center', minHeight: 44 },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 32, height: 32, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  titles: { flex: 1, minWidth: 0 },
  title: { fontWeight: text.extraSmall.weight, color: colors.texts.regular },
  boldTitle: { fontWeight: text.small.weight },
  comingSoonTitle: { color: colors.texts.disabledText },
  helpText: { color: colors.texts.gray },
  right: { marginLeft: 8 },
  underTitle: { marginLeft: 40 },
}));

/** One row of an action menu or of a list of choices. */
export function ActionListItem({
  item,
  rightComponent,
  leftComponent,
  renderIcon = true,
  style,
  isDisabled = false,
  testID = 'action-item',
  comingSoon = false,
  isSelected,
  isPressed,
}: ActionListItemProps) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const { title, descriptionItems = [] } = item;
  const touchLabel = { 'sentry-label': item.touchLabel ?? title };
  // The row actions are spread first, so the props after them win. `isSelected={false}` still
  // makes a radio button, an unchecked one; only leaving it out makes a plain button. A disabled
  // row fades as a whole unless it is coming soon: then just the title turns grey, and a badge at
  // the right keeps its full strength. The caller's `style` comes last and can override the margin
  // and the opacity.
  return (
    <Pressable
      {...useRowActions()}
      testID={testID}
      accessibilityRole={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      {...pressedState(isPressed)}
      disabled={isDisabled}
      onPress={item.onPress}
      onLongPress={item.onLongPress}
      style={({ pressed }) => [
        styles.column,
        { marginBottom: item.marginBottom ?? 0 },
        isDisabled && !comingSoon && styles.disabled,
        pressed && styles.pressed,
        style,
      ]}
      {...touchLabel}
    >
      <View style={styles.row}>
        {renderIcon ? (
          <View testID="action-icon" style={styles.icon}>
            {item.icon}
          </View>
        ) : null}
        {leftComponent}
        <View style={styles.titles}>
          <MediumFont
            testID="action-title"
            numberOfLines={3}
            style={[
              styles.title,
              item.boldTitle && styles.boldTitle,
              comingSoon && styles.comingSoonTitle,
              item.activeColor ? { color: readableColor(item.activeColor, currentTheme) } : null,
            ]}
          >
            {title}
          </MediumFont>
          {item.helpText ? <ExtraSmallFont style={styles.helpText}>{item.helpText}</ExtraSmallFont> : null}
        </View>
        {rightComponent ? (
          <View testID="action-right-component" style={styles.right}>
            {rightComponent}
          </View>
        ) : null}
      </View>
      {descriptionItems.length > 0 ? (
        <View style={renderIcon && styles.underTitle}>
          <ActionItemDescription items={descriptionItems} />
        </View>
      ) : null}
    </Pressable>
  );
}
