/*
 * Renders one option of a radio list as a pressable row that ends in a check mark. The caller owns
 * the selection: the row only shows `isSelected` and reports a press. The content takes one of
 * three forms: the caller's children, a caption above a sample, or a title with an optional
 * subtitle. The height either grows with the texts or is fixed, for lists that compute their
 * offsets in advance.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { RoundBox } from '../lists/RoundBox';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, SmallFont } from '../theme/typography';

/**
 * Exported so that a list can compute its offsets from the same number as the rows: with fixed
 * rows and nothing between them, row 10 begins at 480.
 */
export const CHOICE_ROW_HEIGHT = 48;

/**
 * `title` is required even with `children`, since the accessibility label is built from it. A
 * `subtitle` next to a `sample` is not drawn, but it is still part of that label.
 */
type Props = {
  title: string;
  isSelected: boolean;
  color: string;
  onPress: () => void;
  testID?: string;
  subtitle?: string;
  /** For lists with `getItemLayout`: long texts are cut off instead of wrapped. */
  hasFixedHeight?: boolean;
  /** Gives the row this fixed height instead of the standard one. */
  height?: number;
  /** In front of the title. */
  icon?: ReactNode;
  /** Shown under the title, which then is a caption. */
  sample?: ReactNode;
  /** Replaces the title and the check mark. */
  children?: ReactNode;
};

/**
 * The order in which the row applies these matters, as later ones win. With `height` 60,
 * `fixedRow` first sets 48, then the inline style sets 60 and removes the vertical padding that a
 * subtitle or sample has added.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: CHOICE_ROW_HEIGHT,
    paddingVertical: 4,
    paddingHorizontal: 16,
    outlineOffset: -2,
  },
  fixedRow: { height: CHOICE_ROW_HEIGHT, paddingVertical: 0 },
  pressed: { opacity: 0.6 },
  rowWithSubtitle: { paddingVertical: 8 },
  texts: { flex: 1, marginRight: 12 },
  title: { color: colors.texts.inputText },
  icon: { marginRight: 12 },
  rowWithSample: { paddingVertical: 12 },
  sample: { flex: 1, alignItems: 'flex-start', marginRight: 12, gap: 6 },
  subtitle: { fontWeight: '400', color: colors.texts.mediumGray },
  caption: { color: colors.texts.mediumGray },
}));

/** A row of a single-choice list. */
export function ChoiceRow({
  title,
  isSelected,
  color,
  onPress,
  testID,
  subtitle,
  height,
  hasFixedHeight = height !== undefined,
  icon,
  sample,
  children,
}: Props) {
  // Passing `height` alone also turns on `hasFixedHeight`, so the texts are cut to one line each.
  // That default reads `height`, which therefore has to come before it in the parameter list.
  const styles = useStyles();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="radio"
      accessibilityLabel={subtitle ? `${title}, ${subtitle}` : title}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        hasFixedHeight && styles.fixedRow,
        subtitle !== undefined && styles.rowWithSubtitle,
        sample !== undefined && styles.rowWithSample,
        height !== undefined && { height, paddingVertical: 0 },
        pressed && styles.pressed,
      ]}
    >
      {children ?? (
        <>
          {icon === undefined ? null : <View style={styles.icon}>{icon}</View>}
          {sample === undefined ? (
            <View style={styles.texts}>
              <MediumFont numberOfLines={hasFixedHeight ? 1 : 2} style={styles.title}>
                {title}
              </MediumFont>
              {subtitle === undefined ? null : (
                <SmallFont numberOfLines={hasFixedHeight ? 1 : undefined} style={styles.subtitle}>
                  {subtitle}
                </SmallFont>
              )}
            </View>
          ) : (
            <View style={styles.sample}>
              <SmallFont style={styles.caption}>{title}</SmallFont>
              {sample}
            </View>
          )}
          <RoundBox selected={isSelected} color={color} />
        </>
      )}
    </Pressable>
  );
}
