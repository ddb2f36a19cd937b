import { memo } from 'react';
import { View } from 'react-native';
import { Fields } from '@/cells/Fields';
import { EmptyTitle } from '@/cells/parts/EmptyTitle';
import { useTranslation } from '@/i18n/useTranslation';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getNestedFieldType } from '@/model/fields/nestedFields';
import { GroupItemType, type GroupHeaderRow } from '@/report-engine/pipeline/groupRows';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { CustomGridTitle } from './CustomGridTitle';
import { useGrid } from './GridContext';
import { GROUP_HEADER_HEIGHT } from './gridGeometry';
import { StaysInView } from './StaysInView';
import { validateFieldValue } from './validateFieldValue';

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
  const {
    field,
    fieldType,
    titleValue,
    value,
    recordId,
    countRecords,
    type,
    collapsed: isOpen,
  } = groupParams;
  const { groupTitles } = traitsOf(getNestedFieldType(field));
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
          {groupTitles ? (
            <CustomGridTitle titles={groupTitles} title={titleValue} />
          ) : (
            <Fields
              type={fieldType}
              slug={field.slug}
              recordId={recordId}
              fieldValue={validateFieldValue(value)}
              params={field.params}
              editable={false}
              EmptyViewComponent={<EmptyTitle />}
            />
          )}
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
