/*
 * Shows the result of a formula by handing it to the cell of the target field's type, with that
 * field's slug and params. Without a target structure there is no type to draw with, and an error
 * icon takes its place.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { isEmptyValue } from '@/utils/isEmptyValue';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ConfigurationErrorIcon } from './parts/drawings';
import { TargetCell } from './parts/TargetCell';

const styles = StyleSheet.create({ error: { alignSelf: 'flex-start' } });

/** The result, rendered by the cell of the formula's result type. */
export function FormulaField({ fieldValue, params, recordId, ...views }: FieldCellProps) {
  const target = params?.target_field_structure;
  if (!target) {
    return (
      <View style={styles.error}>
        <ConfigurationErrorIcon fill={Colors.bRed} />
      </View>
    );
  }
  // A string of spaces counts as blank; other types are left to the general check.
  const isBlank = typeof fieldValue === 'string' ? !fieldValue.trim() : isEmptyValue(fieldValue);
  // A blank result is replaced here just when there is an empty view; otherwise the target cell
  // decides how to draw it. The target cell gets the empty view too, for results such as a
  // duration of 0 that turn out empty when formatted. The group view stays with this frame, so it
  // is not drawn twice.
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
        EmptyViewComponent={views.EmptyViewComponent}
      />
    </CellFrame>
  );
}
