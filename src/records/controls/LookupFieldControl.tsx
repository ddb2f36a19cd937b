import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';
import { ItemPlaceholder } from '@/cells/parts/ItemPlaceholder';
import { isEmptyLookupItem } from '@/cells/parts/lookupItems';
import { TargetField } from '@/cells/parts/TargetField';
import { useLookupSources } from '@/cells/parts/useLookupSources';
import { generateLookupOldStructure } from '@/fields/lookupValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { TooltipErrorInfo } from '@/ui/feedback/TooltipErrorInfo';
import { Divider, VerticalDivider } from '@/ui/lists/dividers';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

const useStyles = makeStyles(() => ({
  error: { alignSelf: 'flex-start', paddingTop: 8, paddingBottom: 12, paddingHorizontal: 16 },
  list: { flexGrow: 0 },
  // The height of a line: the dash for an empty value would be cut off.
  content: { alignItems: 'center', minHeight: 24, paddingTop: 8 },
  downwards: { alignItems: 'stretch' },
}));

/** The values of the linked records in the field that the lookup refers to. */
export function LookupFieldControl({ field, recordId }: FieldControlProps) {
  const styles = useStyles();
  const target = field.params.target_field_structure;
  if (!target) {
    return (
      <View style={styles.error}>
        <TooltipErrorInfo shouldShowToolTip infoIconSize={19} />
      </View>
    );
  }
  const shownType = defineTargetFieldType(target);
  if (traitsOf(shownType).cannotBeLookedUp) return null;
  return <LookupValues field={field} recordId={recordId} target={target} shownType={shownType} />;
}

type Props = Pick<FieldControlProps, 'field' | 'recordId'> & { target: FieldModel; shownType: FieldType };

/** Shows all values, unlike a cell, which has room only for the first ones. */
const LookupValues = observer(function LookupValues({ field, recordId, target, shownType }: Props) {
  const styles = useStyles();
  const { params, slug } = field;
  const values = generateLookupOldStructure(useRecordForm().getValue(slug));
  const applicationId = useRecordModalData().currentApplication.id;
  const sources = useLookupSources({ applicationId, params, target, shownType, values });
  const isDownwards = shownType === FieldType.textareafield;

  return (
    <FieldWrapper field={field}>
      <FlatList
        horizontal={!isDownwards}
        scrollEnabled={!isDownwards}
        showsHorizontalScrollIndicator={false}
        data={values}
        keyExtractor={(_value, index) => String(index)}
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        windowSize={11}
        removeClippedSubviews
        ListEmptyComponent={<RecordPlaceholder />}
        ItemSeparatorComponent={isDownwards ? Divider : VerticalDivider}
        renderItem={({ item }) =>
          isEmptyLookupItem(item, shownType) ? (
            <ItemPlaceholder />
          ) : (
            <TargetField
              fieldValue={item}
              params={params}
              recordId={recordId}
              editable={false}
              numberOfLines={0}
              {...sources}
            />
          )
        }
        style={styles.list}
        contentContainerStyle={[styles.content, isDownwards && styles.downwards]}
      />
    </FieldWrapper>
  );
});
