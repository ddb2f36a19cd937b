/*
 * Draws a choice in the ways a select field can show it: as coloured text, in a filled pill, in a
 * grey pill with a dot, or after an icon. The looks take the same choice and size, so a caller can
 * swap one for another. They share a one-line label, which sets font and limits, and a style table
 * in which the size selects the entry. What differs is where the choice's colour goes, and what
 * stands in for it when the choice has none.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { SelectIcon } from '../icons/SelectIcon';
import { getTextColorOn, isWhiteColor, textShouldBeDarker } from '../theme/colors';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { currentTheme } from '../theme/Theme';
import { MediumFont, SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { DisplayFormatSize, SelectIconType } from './selectVocabulary';

export type SelectLookProps = {
  choice: ChoiceModel;
  size?: DisplayFormatSize;
};

/**
 * Read once when the module loads, so this value does not follow a later change of theme, unlike
 * the colours that come from `useTheme`.
 */
const white = currentTheme.colors.main.light;

/**
 * Several keys are put together from the size, such as `smallPadding` and `mediumDot`. A new size
 * therefore needs its own height, padding and dot entries here. The dots are round because the
 * radius is half the width: 6 of 12, and 10 of 20.
 */
const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  pill: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%' },
  small: { height: 24, borderRadius: 12 },
  medium: { height: 36, borderRadius: 22 },
  smallPadding: { paddingHorizontal: 10 },
  mediumPadding: { paddingHorizontal: 14 },
  label: {
    flexShrink: 1,
    fontWeight: text.extraSmall.weight,
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  // A border, because pills without a colour are hardly visible on the page.
  whitePill: { borderWidth: 1, borderColor: colors.border.mercury },
  highlight: { borderRadius: 4, paddingHorizontal: 6, backgroundColor: colors.container.fieldTag },
  listItem: { flexShrink: 1, marginRight: 4 },
  dotPill: {
    backgroundColor: isLightTheme ? colors.container.pillBackground : ColorsMaterialPalette.grey[525],
  },
  smallDot: { width: 12, height: 12, marginRight: 6, borderRadius: 6 },
  mediumDot: { width: 20, height: 20, marginRight: 8, borderRadius: 10 },
  iconLabel: { marginLeft: 8 },
}));

/** The text colour of a label without a pill: white would be invisible in the light theme. */
function useTextColor({ value_color: color }: ChoiceModel, ground?: string) {
  // This name hides the imported `currentTheme` within the function, so the colours below are
  // those of the theme in use now.
  const { currentTheme } = useTheme();
  // An empty colour counts as none, like a missing one. White counts as none in the light theme
  // only; in the dark theme it goes on to `readableColor` like other colours.
  const hasNone = !color || (currentTheme.isLightTheme && isWhiteColor(color));
  return hasNone ? currentTheme.colors.texts.regular : readableColor(color, currentTheme, ground);
}

/**
 * The size is required here, because the looks have already filled in their default.
 */
type LabelProps = ComponentProps<typeof SmallFont> & { size: DisplayFormatSize };

function Label({ size, style, ...props }: LabelProps) {
  const styles = useStyles();
  const Font = size === DisplayFormatSize.medium ? MediumFont : SmallFont;
  // The spread comes after the two limits, so a caller can override them. `style` is taken out of
  // the props first and merged last, which lets it replace the label's colour without losing the
  // shrinking and the font weight.
  return (
    <Font
      maxFontSizeMultiplier={COMPACT_FONT_SCALE}
      numberOfLines={1}
      {...props}
      style={[styles.label, style]}
    />
  );
}

/** The label as coloured text. */
export function TextOnly({ choice, size = DisplayFormatSize.small }: SelectLookProps) {
  const styles = useStyles();
  const color = useTextColor(choice);
  return (
    <View style={[styles.pill, styles[size]]}>
      <Label size={size} style={{ color }}>
        {choice.label}
      </Label>
    </View>
  );
}

type TextOnlyMultipleProps = SelectLookProps & { isLast?: boolean; hasBackgroundHighlight?: boolean };

/** One of several labels, with a comma after all but the last. */
export function TextOnlyMultiple({
  choice,
  size = DisplayFormatSize.small,
  isLast = false,
  hasBackgroundHighlight = false,
}: TextOnlyMultipleProps) {
  const styles = useStyles();
  const { fieldTag } = useTheme().currentTheme.colors.container;
  // The highlight lies behind the text, so its colour is passed on as the ground for which a
  // readable colour is chosen.
  const color = useTextColor(choice, hasBackgroundHighlight ? fieldTag : undefined);
  // Highlighted labels are already set apart by their background, so they get no comma, whatever
  // `isLast` says.
  return (
    <View style={[styles.listItem, hasBackgroundHighlight && styles.highlight]}>
      <Label size={size} style={{ color }}>
        {hasBackgroundHighlight || isLast ? choice.label : `${choice.label},`}
      </Label>
    </View>
  );
}

/** The label in a pill filled with the choice's colour. */
export function ColoredPill({ choice, size = DisplayFormatSize.small }: SelectLookProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // `||` also replaces an empty string. The fallback takes the same path as a real colour: the
  // text colour and the border are both derived from it. The border therefore depends on the
  // background, and a choice with a pale colour of its own can get one too.
  const backgroundColor = choice.value_color || colors.main.light;
  return (
    <View
      style={[
        styles.pill,
        styles[size],
        styles[`${size}Padding`],
        { backgroundColor },
        textShouldBeDarker(backgroundColor) && styles.whitePill,
      ]}
    >
      <Label size={size} style={{ color: getTextColorOn(backgroundColor) }}>
        {choice.label}
      </Label>
    </View>
  );
}

/** A grey pill with a dot of the choice's colour. */
export function PillWithColorDot({ choice, size = DisplayFormatSize.small }: SelectLookProps) {
  const styles = useStyles();
  // The choice's colour goes into the dot alone. The label gets no colour here and keeps the
  // theme's colour from its base style.
  return (
    <View style={[styles.pill, styles[size], styles[`${size}Padding`], styles.dotPill]}>
      <View style={[styles[`${size}Dot`], { backgroundColor: choice.value_color || white }]} />
      <Label size={size}>{choice.label}</Label>
    </View>
  );
}

/** The choice's icon, if any, before the label. */
export function IconWithText({ choice, size = DisplayFormatSize.small }: SelectLookProps) {
  const styles = useStyles();
  // The icon is left out when `value_icon` is empty. A type other than `emoji`, or none, makes
  // `isEmoji` false.
  return (
    <View style={[styles.pill, styles[size]]}>
      {choice.value_icon ? (
        <SelectIcon
          isEmoji={choice.icon_type === SelectIconType.emoji}
          icon={choice.value_icon}
          fill={choice.value_color || white}
          fontSize={size}
        />
      ) : null}
      <Label size={size} style={styles.iconLabel}>
        {choice.label}
      </Label>
    </View>
  );
}
