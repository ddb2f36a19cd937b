/*
 * Draws the toolbar's pill-shaped buttons, with an optional icon, a title and the setting's
 * current value as a badge or as text. The highlight and the value are independent: a caller can
 * set either without the other. A second variant reuses the pill and tints it through its style
 * for as long as there is no value.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Colors } from '@/model/colors/Colors';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Badge } from '@/ui/feedback/Badge';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

export interface PanelButtonProps extends Omit<TouchableProps, 'children'> {
  title: string;
  /** The pill's icon. */
  children?: ReactNode;
  /** Whether the setting is in effect. */
  isActive?: boolean;
  /**
   * Empty, 0 and undefined all count as no value, so neither a badge nor text appears.
   */
  activeValue?: string | number;
  /** Shown after the value. */
  swimlaneField?: string;
  /** Shows the value as a count badge instead of text. */
  useBadge?: boolean;
}

const ACTIVE_TINT = 0.15;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: isLightTheme ? colors.border.mercury : colors.border.alto,
  },
  disabled: { opacity: 0.5 },
  title: { color: colors.texts.inputText },
}));

/** One setting of the report in the toolbar. */
export const PanelButton = observer(function PanelButton({
  title,
  children,
  isActive = false,
  activeValue,
  swimlaneField,
  useBadge: hasBadge = true,
  disabled,
  style,
  ...props
}: PanelButtonProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useCurrentSolution();
  // With the badge turned off, a value of 3 and a swimlane field "Status" give ":  3 & Status".
  // The swimlane field is dropped when a badge is shown.
  const text =
    activeValue && !hasBadge ? `:  ${activeValue}${swimlaneField ? ` & ${swimlaneField}` : ''}` : '';
  // The named props follow the spread, so a caller's hitSlop has no effect: 6 above and below make
  // the 32 high pill 44 high to the touch. In the style list later entries win, so the caller's
  // style can override the active tint.
  return (
    <Touchable
      {...props}
      disabled={disabled}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[
        styles.pill,
        isActive && { backgroundColor: withAlpha(adaptiveSolutionColor, ACTIVE_TINT) },
        disabled && styles.disabled,
        style,
      ]}
    >
      {children}
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.title}>
        {title}
        {text ? (
          <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} testID="toolbar-button-text">
            {text}
          </SmallFont>
        ) : null}
      </SmallFont>
      {activeValue && hasBadge ? (
        <Badge value={activeValue} backgroundColor={isActive ? adaptiveSolutionColor : Colors.custom6} />
      ) : null}
    </Touchable>
  );
});

/** A pill that is highlighted until its setting has a value. */
export function ErroredPanelButton({ disableColor, ...props }: PanelButtonProps & { disableColor: string }) {
  // The colour arrives as the caller's style, which PanelButton applies last, so it also covers
  // the active tint.
  return <PanelButton {...props} style={props.activeValue ? null : { backgroundColor: disableColor }} />;
}
