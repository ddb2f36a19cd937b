import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import { VerticalDivider } from '@/ui/lists/dividers';
import { GrowingList } from '@/ui/lists/GrowingList';
import { isEmptyValue } from '@/utils/isEmptyValue';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ItemPlaceholder } from './parts/ItemPlaceholder';
import { getLookupItems, isEmptyLookupItem } from './parts/lookupItems';
import { TargetField } from './parts/TargetField';
import { useLookupSources } from './parts/useLookupSources';

const styles = StyleSheet.create({
  // High enough for a dash that stands alone.
  row: { minHeight: 16, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  item: { flexShrink: 0, maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  value: { flexShrink: 1 },
});

/** The values of the linked records in the field that the lookup refers to. */
export function LookupField({ EmptyViewComponent, GroupViewComponent, ...props }: FieldCellProps) {
  const target = props.params?.target_field_structure;
  const shownType = target && defineTargetFieldType(target);
  if (EmptyViewComponent && isEmptyValue(props.fieldValue)) {
    return (
      <CellFrame isEmpty EmptyViewComponent={EmptyViewComponent} GroupViewComponent={GroupViewComponent} />
    );
  }
  if (!target || !shownType) return <TooltipErrorInfo />;
  if (traitsOf(shownType).cannotBeLookedUp) return null;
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
      <GrowingList>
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
                  EmptyViewComponent={<ItemPlaceholder />}
                  {...sources}
                />
              </View>
            )}
            {isLast ? null : <VerticalDivider />}
          </View>
        ))}
      </GrowingList>
    </View>
  );
});
