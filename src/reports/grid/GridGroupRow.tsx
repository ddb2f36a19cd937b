import { memo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { GroupItemType, type GroupHeaderRow } from '@/report-engine/pipeline/groupRows';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { GroupTitle } from '../record-list/GroupTitle';
import { useGrid } from './GridContext';
import { GROUP_HEADER_HEIGHT } from './gridGeometry';
import { StaysInView } from './StaysInView';

interface Props {
  groupParams: GroupHeaderRow;
  onSectionPress: (group: GroupHeaderRow) => void;
}

const LEVEL_INDENT = 8;

const useStyles = makeStyles(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  arrow: { width: 32, alignItems: 'center' },
  closedArrow: { transform: [{ rotate: '-90deg' }] },
  title: { flexShrink: 1, minWidth: 0 },
  count: { flexShrink: 0, marginLeft: 16, color: colors.texts.gray },
}));

/** The header of a group; a press expands or collapses it. */
export const GridGroupRow = memo(function GridGroupRow({ groupParams, onSectionPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { fontScale, scrollX, viewWidth } = useGrid();
  const { field, titleValue, value, recordId, countRecords, type, collapsed: isOpen } = groupParams;
  const level = type === GroupItemType.Collapsed ? 0 : GroupItemType[type];
  return (
    <StaysInView scrollX={scrollX} style={{ width: viewWidth }}>
      <Touchable
        testID="grid-group"
        aria-expanded={isOpen}
        activeOpacity={1}
        onPress={() => onSectionPress(groupParams)}
        style={[styles.line, { height: GROUP_HEADER_HEIGHT * fontScale, marginLeft: level * LEVEL_INDENT }]}
      >
        <View style={[styles.arrow, !isOpen && styles.closedArrow]}>
          <ArrowDownSmallIcon fill={colors.texts.inputText} />
        </View>
        <View testID={`field-group-name ${titleValue}`} style={styles.title}>
          <GroupTitle field={field} title={titleValue} value={value} recordId={recordId} />
        </View>
        {isOpen ? null : (
          <SmallFont numberOfLines={1} style={styles.count}>
            {t('record-grouping.group-records-size-title', { count: countRecords })}
          </SmallFont>
        )}
      </Touchable>
    </StaysInView>
  );
});
