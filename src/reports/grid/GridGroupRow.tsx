/*
 * Draws the header line of a group in the grid: its heading, and the number of records while it is
 * closed. The row keeps no state of its own; a press hands the whole group back through
 * `onSectionPress`, and the open or closed look follows from the next `groupParams`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { GroupItemType, type GroupHeaderRow } from '@/report-engine/pipeline/groupRows';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { GroupHeading } from '../record-list/GroupHeading';
import { useGrid } from './GridContext';
import { GROUP_HEADER_HEIGHT } from './gridGeometry';
import { StaysInView } from './StaysInView';

interface Props {
  groupParams: GroupHeaderRow;
  /** Its place in the whole list. */
  position: number;
  /**
   * Should keep its identity between renders, as the row is memoized and a new function would draw
   * every header again.
   */
  onSectionPress: (group: GroupHeaderRow) => void;
}

/**
 * Indentation per grouping level, so a header on level 2 starts 2 * 8 = 16 further right than one
 * on level 0.
 */
const LEVEL_INDENT = 8;

const useStyles = makeStyles(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  count: { flexShrink: 0, marginLeft: 16, color: colors.texts.gray },
}));

/** The header of a group; a press expands or collapses it. */
export const GridGroupRow = memo(function GridGroupRow({ groupParams, position, onSectionPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fontScale, scrollX, viewWidth } = useGrid();
  // Mind the renaming: in this row a true `collapsed` means that the group is open. It is
  // announced as expanded and hides the count, so reading the flag by its name would turn both
  // around.
  const { field, titleValue, value, recordId, countRecords, type, collapsed: isOpen } = groupParams;
  // `Collapsed` has no level of its own and is drawn without indentation; the other types take the
  // number that the enum gives for them.
  const level = type === GroupItemType.Collapsed ? 0 : GroupItemType[type];
  // The first row has the column headers, and counting starts at 1.
  const place = { 'aria-rowindex': position + 2 };
  // The header is as wide as the visible part, not as the whole grid, and follows `scrollX`.
  // Heading and count therefore stay on screen while the columns scroll sideways.
  return (
    <StaysInView scrollX={scrollX} style={{ width: viewWidth }}>
      <View role="row" {...place}>
        <View role="cell">
          <Touchable
            testID="grid-group"
            aria-expanded={isOpen}
            activeOpacity={1}
            onPress={() => onSectionPress(groupParams)}
            style={[
              styles.line,
              { height: GROUP_HEADER_HEIGHT * fontScale, marginLeft: level * LEVEL_INDENT },
            ]}
          >
            <GroupHeading
              isOpen={isOpen}
              field={field}
              title={titleValue}
              value={value}
              recordId={recordId}
            />
            {isOpen ? null : (
              <SmallFont numberOfLines={1} style={styles.count}>
                {t('record-grouping.group-records-size-title', { count: countRecords })}
              </SmallFont>
            )}
          </Touchable>
        </View>
      </View>
    </StaysInView>
  );
});
