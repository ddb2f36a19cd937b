import { View } from 'react-native';
import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { Colors } from '@/model/colors/Colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { FieldCellProps } from './FieldCellProps';
import { BoardMargin } from './parts/BoardMargin';
import { CellFrame } from './parts/CellFrame';
import { TimeTrackingIcon } from './parts/drawings';
import { TimeTrackingLog } from './parts/TimeTrackingLog';

const useStyles = makeStyles(({ colors }) => ({
  empty: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 14,
    borderColor: colors.progress.backgroundDark,
  },
}));

export function TimeTrackingField({ fieldValue, params, ...views }: FieldCellProps) {
  const styles = useStyles();
  const duration = memberOf(fieldValue, 'total_duration');
  const seconds = toNumber(duration) || 0;
  return (
    <CellFrame {...views} isEmpty={duration === 0 && Boolean(views.EmptyViewComponent)}>
      <BoardMargin>
        {seconds ? (
          <TimeTrackingLog params={params} duration={seconds} />
        ) : (
          <View style={styles.empty}>
            <TimeTrackingIcon fill={Colors.custom16} />
          </View>
        )}
      </BoardMargin>
    </CellFrame>
  );
}
