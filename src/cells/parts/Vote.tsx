/*
 * Draws a vote as a row: a circle for the member's own vote, a bar for the record's share, and the
 * count. The circle depends on `isChecked` alone, while the bar and the number come from the
 * counts, so the caller must keep these consistent. Both the filled circle and the filled part of
 * the bar use the colour adapted to the theme.
 */
import { View } from 'react-native';
import { getWashedColor } from '@/model/colors/pickerColors';
import { CheckMarkIcon } from '@/ui/icons/icons';
import { getTextColorOn, withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';
import type { FieldCellProps } from '../FieldCellProps';

type Props = Pick<FieldCellProps, 'GroupViewComponent'> & {
  totalCount: number;
  /**
   * The votes for this record: the numerator of the share and also the number shown after the bar.
   */
  checkedCount: number;
  isChecked: boolean;
  color: string;
  /** The compact layout for linked records. */
  isLinkedRecordOpened?: boolean;
  /**
   * Without a width the bar takes the space that the circle and the count leave free.
   */
  progressLineWidth?: number;
  labelWidth?: number;
  /**
   * Sets the diameter of the circle as well as the height of the bar.
   */
  height?: number;
  shouldWrapperBackground?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingVertical: 4,
    borderRadius: 12,
  },
  narrow: { width: 120 },
  background: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderColor: colors.container.fieldBackground,
    backgroundColor: colors.container.fieldBackground,
  },
  circle: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', marginRight: 8 },
  empty: { borderWidth: 2, borderColor: colors.container.pillBackground },
  bar: { borderRadius: 4, overflow: 'hidden' },
  wideBar: { flex: 1 },
  share: { height: '100%' },
  count: { marginLeft: 8, color: colors.texts.inputText },
}));

/** A vote field: whether the member voted, the record's share of all votes, and its number of votes. */
export function Vote({
  totalCount,
  checkedCount,
  isChecked,
  color,
  isLinkedRecordOpened = false,
  progressLineWidth,
  labelWidth,
  height = 32,
  shouldWrapperBackground = false,
  GroupViewComponent,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor: mainColor, isLightTheme } = useColorDarkMode(color);
  // The unfilled part is a paler form of the same colour: washed out in the light theme, 30%
  // opaque in the dark one.
  const restColor = isLightTheme ? getWashedColor(color) : withAlpha(mainColor, 0.3);
  // 3 of 12 votes give 0.25, a bar filled to 25%. With 0 of 0 the division yields NaN, which `||
  // 0` turns into an empty bar. The clamp keeps the width between 0% and 100% when the counts
  // disagree, for example 5 of 4.
  const share = Math.min(Math.max(checkedCount / totalCount || 0, 0), 1);
  return (
    <View
      style={[
        styles.row,
        isLinkedRecordOpened && styles.narrow,
        shouldWrapperBackground && styles.background,
      ]}
    >
      <View
        testID="vote-circle"
        style={[
          styles.circle,
          { width: height, height, borderRadius: height / 2 },
          isChecked ? { backgroundColor: mainColor } : styles.empty,
        ]}
      >
        {isChecked ? <CheckMarkIcon width={11} fill={getTextColorOn(mainColor)} /> : null}
      </View>
      <View
        testID="vote-progress-bar"
        style={[
          styles.bar,
          { height, backgroundColor: restColor },
          progressLineWidth === undefined ? styles.wideBar : { width: progressLineWidth },
        ]}
      >
        <View style={[styles.share, { width: `${share * 100}%`, backgroundColor: mainColor }]} />
      </View>
      <SmallFont
        testID="vote-number"
        numberOfLines={1}
        style={[styles.count, labelWidth === undefined ? null : { width: labelWidth }]}
      >
        {checkedCount}
      </SmallFont>
      {GroupViewComponent}
    </View>
  );
}
