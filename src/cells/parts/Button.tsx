/*
 * Draws the label of a button field in the colour and format that the field sets. Two helpers work
 * out the background and the text colour from the format, the colour and the disabled state. It
 * handles no presses itself.
 */
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

/** The source of a button's URL. */
export const URLType = { STATIC: 'static', FORMULA: 'formula' } as const;
export const ButtonFormat = { COLORED_PILL: 'colored_pill', TEXT_ONLY: 'text_only' } as const;

type Props = {
  color?: string | null;
  displayFormat?: string | null;
  buttonLabel?: string | null;
  /**
   * Only fades the colour, so without a colour it changes nothing here.
   */
  disabled?: boolean;
  isGrid?: boolean;
  textSize?: number;
};

/**
 * In a tablet grid the vertical padding of 4 drops to 0, which works because inGrid comes after
 * box in the style list.
 */
const useStyles = makeStyles(({ isTablet }) => ({
  box: { alignSelf: 'flex-start', maxWidth: '100%', paddingVertical: 4, borderRadius: 6 },
  pill: { paddingHorizontal: 10 },
  inGrid: isTablet ? { paddingVertical: 0 } : {},
}));

/**
 * Appends two hex digits of opacity, so the colour must have the form #rrggbb: "#112233" becomes
 * "#11223350" when disabled, about 31 % opaque.
 */
const addAlpha = (color: string, isDisabled: boolean) => color + (isDisabled ? '50' : 'FF');

function calculateBackgroundColor(
  displayFormat: string | null | undefined,
  color: string,
  isDisabled: boolean,
): string {
  if (displayFormat === ButtonFormat.COLORED_PILL) return addAlpha(color, isDisabled);
  return displayFormat === ButtonFormat.TEXT_ONLY ? 'transparent' : color;
}

function calculateTextColor(
  displayFormat: string | null | undefined,
  color: string,
  isDisabled: boolean,
): string {
  // The contrast is worked out from the colour without its alpha, so the text of a disabled pill
  // stays fully opaque while its background fades.
  if (displayFormat === ButtonFormat.COLORED_PILL) return getTextColorOn(color);
  return displayFormat === ButtonFormat.TEXT_ONLY ? addAlpha(color, isDisabled) : color;
}

/** A button field; the caller decides what a press does. */
export function Button({
  color,
  displayFormat,
  buttonLabel,
  disabled = false,
  isGrid = false,
  textSize = 14,
}: Props) {
  const styles = useStyles();
  return (
    <View
      style={[
        styles.box,
        displayFormat === ButtonFormat.COLORED_PILL && styles.pill,
        isGrid && styles.inGrid,
        color ? { backgroundColor: calculateBackgroundColor(displayFormat, color, disabled) } : null,
      ]}
    >
      <SmallFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        style={[
          {
            fontSize: textSize,
            lineHeight: textSize + 4,
            color: color ? calculateTextColor(displayFormat, color, disabled) : Colors.custom2,
          },
        ]}
      >
        {buttonLabel}
      </SmallFont>
    </View>
  );
}
