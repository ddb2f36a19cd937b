import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { flatList, plainText } from '@/fields/readValue';
import { notSupportedFields } from '@/fields/targetFields';
import type { FieldModel } from '@/model/FieldModel';
import { FieldType } from '@/model/FieldType';
import { defineTargetFieldType } from '@/model/nestedFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { VerticalDivider } from '@/ui/dividers';
import { TooltipErrorInfo } from '@/ui/TooltipErrorInfo';
import { CellFrame } from './CellFrame';
import type { FieldCellProps } from './FieldCellProps';
import { isEmptyValue } from './isEmptyValue';
import { ItemPlaceholder } from './ItemPlaceholder';
import { getLookupItems, isEmptyLookupItem } from './lookupItems';
import { addBulkRecordsByRecordIds, defineLinkedApplicationBySlug, getTagsOfSolution } from './lookupLoads';
import { TargetField } from './TargetField';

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
  const { applicationListStore, recordStore } = useStores();
  const { applicationId } = useCurrentSolution();
  const items = getLookupItems(fieldValue, target, shownType);

  const linkedApplication = defineLinkedApplicationBySlug(
    applicationId,
    applicationListStore,
    params?.linked_field ?? '',
  );
  const isOfTags = shownType === FieldType.tagsfield && linkedApplication;
  const tags = isOfTags ? getTagsOfSolution(linkedApplication.solution) : undefined;

  const linkedId = getLinkedApplicationId(target);
  const recordIds =
    shownType === FieldType.linkedrecordfield
      ? flatList(items.map(({ value }) => value))
          .map(plainText)
          .filter(Boolean)
          .join()
      : '';
  useEffect(() => {
    if (recordIds && linkedId) addBulkRecordsByRecordIds(recordStore, recordIds.split(','), linkedId);
  }, [recordStore, recordIds, linkedId]);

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
                application={shownType === FieldType.duedatefield ? linkedApplication : undefined}
                tagsBySolutionID={tags}
              />
            </View>
          )}
          {isLast ? null : <VerticalDivider />}
        </View>
      ))}
    </View>
  );
});

/** The application to which the linked-record field at the end of the chain points. */
function getLinkedApplicationId(field: FieldModel): string | undefined {
  const target = field.params?.target_field_structure;
  return target ? getLinkedApplicationId(target) : field.params?.linked_application;
}
