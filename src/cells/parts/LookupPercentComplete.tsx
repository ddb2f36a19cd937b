/*
 * Shows a percentage as text beside a narrow coloured stripe, inside the shared cell frame. The
 * stripe has a fixed size and does not grow with the value. An error is placed outside the frame,
 * so it appears even when the frame counts as empty.
 */
import { View } from 'react-native';
import { formatResult } from '@/fields/decimals';
import { toNumber } from '@/fields/numberComparisons';
import { Colors } from '@/model/colors/Colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from '../FieldCellProps';
import { CellFrame } from './CellFrame';
import { ErrorText } from './ErrorText';

type Props = FieldCellProps & { isShowWhenZeroPercent?: boolean };

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { width: 4, height: 16, marginRight: 8, borderRadius: 4 },
}));

/** A compact percentage for lists of them. */
export function LookupPercentComplete({
  fieldValue,
  params,
  isShowWhenZeroPercent = false,
  isError = false,
  errorText,
  ...views
}: Props) {
  const styles = useStyles();
  // Null, undefined and NaN results become 0, so a missing value is treated like a real zero:
  // empty, unless `isShowWhenZeroPercent` is set.
  const percent = toNumber(fieldValue) || 0;
  return (
    <View>
      <CellFrame {...views} isEmpty={percent === 0 && !isShowWhenZeroPercent}>
        <View style={styles.row}>
          <View style={[styles.bar, { backgroundColor: params?.color || Colors.bGreen }]} />
          <SmallFont numberOfLines={1}>{`${formatResult(percent)} %`}</SmallFont>
        </View>
      </CellFrame>
      {isError ? <ErrorText>{errorText}</ErrorText> : null}
    </View>
  );
}
