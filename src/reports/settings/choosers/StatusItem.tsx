/*
 * Draws one choice of a status field as a pill tinted with the choice's own colour, with a text
 * colour computed from that tint. The option for all choices returns earlier as bare text, so
 * neither the caller's `style` nor `numberOfLines` affects it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { ALL_CHOICES } from '@/model/fields/subItems';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

type Props = { item: ChoiceModel; style?: StyleProp<ViewStyle>; numberOfLines?: number };

const useStyles = makeStyles(({ colors }) => ({
  pill: {
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  label: { color: colors.texts.regular },
}));

/** A status in a pill of its colour; the option "All" as plain text. */
export function StatusItem({ item, style, numberOfLines = 1 }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { label, value } = item;
  // `||` rather than `??` makes an empty colour string fall back to the theme's container
  // background, just as a missing colour does. The label colour is computed from the result, so it
  // follows the fallback too.
  const color = item.value_color || colors.container.background;
  if (value === ALL_CHOICES) return <SmallFont style={styles.label}>{label}</SmallFont>;
  return (
    <View style={[styles.pill, { backgroundColor: color }, style]}>
      <SmallFont numberOfLines={numberOfLines} style={{ color: getTextColorOn(color) }}>
        {label}
      </SmallFont>
    </View>
  );
}
