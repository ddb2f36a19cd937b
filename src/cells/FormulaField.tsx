import { StyleSheet, View } from 'react-native';
import { Colors } from '@/model/Colors';
import { CellFrame } from './CellFrame';
import { ConfigurationErrorIcon } from './drawings';
import type { FieldCellProps } from './FieldCellProps';
import { isEmptyValue } from './isEmptyValue';
import { TargetCell } from './TargetCell';

const styles = StyleSheet.create({ error: { alignSelf: 'flex-start' } });

/** The result, as the type that the formula yields shows it. */
export function FormulaField({ fieldValue, params, recordId, ...views }: FieldCellProps) {
  const target = params?.target_field_structure;
  if (!target) {
    return (
      <View style={styles.error}>
        <ConfigurationErrorIcon fill={Colors.bRed} />
      </View>
    );
  }
  const isBlank = typeof fieldValue === 'string' ? !fieldValue.trim() : isEmptyValue(fieldValue);
  return (
    <CellFrame
      EmptyViewComponent={views.EmptyViewComponent}
      GroupViewComponent={views.GroupViewComponent}
      isEmpty={isBlank && Boolean(views.EmptyViewComponent)}
    >
      <TargetCell
        type={target.field_type}
        fieldValue={fieldValue}
        slug={target.slug}
        params={target.params}
        recordId={recordId}
        editable={false}
        hasMargin={false}
      />
    </CellFrame>
  );
}
