import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { notSupportedFields } from '@/fields/targetFields';
import type { FieldModel } from '@/model/FieldModel';
import type { FieldType } from '@/model/FieldType';
import { defineTargetFieldType } from '@/model/nestedFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { VerticalDivider } from '@/ui/dividers';
import { TooltipErrorInfo } from '@/ui/TooltipErrorInfo';
import { CellFrame } from './CellFrame';
import type { FieldCellProps } from './FieldCellProps';
import { isEmptyValue } from './isEmptyValue';
import { ItemPlaceholder } from './ItemPlaceholder';
import { getLookupItems, isEmptyLookupItem } from './lookupItems';
import { TargetField } from './TargetField';
import { useLookupSources } from './useLookupSources';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  item: { flexShrink: 0, maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  value: { flexShrink: 1 },
});

/** What the linked records hold in the field that the lookup looks at. */
export function LookupField({ EmptyViewComponent, GroupViewComponent, ...props }: FieldCellProps) {
  const target = props.params?.target_field_structure;
  const shownType = target && defineTargetFieldType(target);
  if (EmptyViewComponent && isEmptyValue(props.fieldValue)) {
    return (
      <CellFrame isEmpty EmptyViewComponent={EmptyViewComponent} GroupViewComponent={GroupViewComponent} />
    );
  }
  if (!target || !shownType) return <TooltipErrorInfo />;
  if (notSupportedFields.includes(shownType)) return null;
  return (
    <CellFrame isEmpty={false} GroupViewComponent={GroupViewComponent}>
      <LookupItems {...props} target={target} shownType={shownType} />
    </CellFrame>
  );
}

type ItemsProps = FieldCellProps & { target: FieldModel; shownType: FieldType };

const LookupItems = observer(function LookupItems({ target, shownType, ...props }: ItemsProps) {
  const { params, fieldValue, editable, recordId } = props;
  const { applicationId } = useCurrentSolution();
  const items = getLookupItems(fieldValue, target, shownType);
  const values = items.map(({ value }) => value);
  const sources = useLookupSources({ applicationId, params, target, shownType, values });

  return (
    <View style={styles.row}>
      {items.map(({ value, isLast }, index) => (
        <View key={index} style={styles.item}>
          {isEmptyLookupItem(value, shownType) ? (
            <ItemPlaceholder />
          ) : (
            <View style={styles.value}>
              <TargetField
                fieldValue={value}
                params={params}
                editable={editable}
                recordId={recordId}
                {...sources}
              />
            </View>
          )}
          {isLast ? null : <VerticalDivider />}
        </View>
      ))}
    </View>
  );
});
