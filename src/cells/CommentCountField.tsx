/*
 * Draws a comment bubble with the number of comments on top of it. The value becomes a number, the
 * number picks the fill, and the fill picks a text colour that suits it. There is no empty state:
 * a missing value gives a bubble with 0 in the disabled colour.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { toNumber } from '@/fields/numberComparisons';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import type { FieldCellProps } from './FieldCellProps';
import { CommentIcon } from './parts/drawings';

const useStyles = makeStyles(() => ({
  box: { width: 23, height: 23 },
  count: {
    position: 'absolute',
    top: 1,
    width: '100%',
    textAlign: 'center',
    fontWeight: '500',
  },
}));

/** Larger numbers do not fit into the bubble. */
function formatCommentCount(count: number): number {
  // 150 is shown as 99, without a plus sign. There is no lower limit, so a negative number would
  // pass through unchanged.
  return Math.min(count, 99);
}

export const CommentCountField = observer(function CommentCountField({ fieldValue }: FieldCellProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { mainSolutionColor } = useCurrentSolution();
  // NaN is falsy too, so a value that is no number counts as 0 instead of reaching the bubble.
  const count = toNumber(fieldValue) || 0;
  const fill = count > 0 ? mainSolutionColor : colors.icon.disableColor;
  return (
    <View testID="comment-icon" style={styles.box}>
      <CommentIcon fill={fill} />
      <ExtraSmallFont
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.count, { color: getTextColorOn(fill) }]}
      >
        {formatCommentCount(count)}
      </ExtraSmallFont>
    </View>
  );
});
