/*
 * Shows the progress of a checklist as a count, a percentage and a bar, all computed from the two
 * totals in the field value. A checklist without items is passed to the frame as empty.
 */
import { View } from 'react-native';
import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { getSetting } from '@/model/fields/missingSettings';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { FilledBar } from './parts/FilledBar';

const useStyles = makeStyles(({ colors }) => ({
  texts: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 2 },
  text: { color: colors.texts.gray },
}));

export function ChecklistField({ fieldValue, params, ...views }: FieldCellProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // A missing or unreadable total becomes 0, since `||` also replaces NaN.
  const total = toNumber(memberOf(fieldValue, 'total_items')) || 0;
  const completed = toNumber(memberOf(fieldValue, 'completed_items')) || 0;
  // The check avoids dividing by zero. With 3 of 8 items done the share is 0.375: the bar gets
  // that fraction, and the text rounds 37.5 to "38 %".
  const share = total > 0 ? completed / total : 0;
  return (
    <CellFrame {...views} isEmpty={total <= 0}>
      <View>
        <View style={styles.texts}>
          <ExtraSmallFont numberOfLines={1} style={styles.text}>
            {`${completed} ${t('common.of').toUpperCase()} ${total}`}
          </ExtraSmallFont>
          <ExtraSmallFont style={styles.text}>{`${Math.round(100 * share)} %`}</ExtraSmallFont>
        </View>
        <FilledBar share={share} color={getSetting('checklistfield', params, 'color')} height={4} />
      </View>
    </CellFrame>
  );
}
