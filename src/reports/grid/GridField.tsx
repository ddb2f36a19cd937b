/*
 * Draws one cell: an absolutely placed box with the read-only view of a field's value, wrapped for
 * highlighting. It is memoized, and its props are compared by reference, so `params` and `style`
 * must keep their identity between renders for a cell to be skipped.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Fields } from '@/cells/Fields';
import { plainText } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';

interface Props {
  /** Its place among the columns. */
  column: number;
  /** Empty string when the record has no value. */
  value: unknown;
  slug: string;
  fieldType: FieldType;
  recordId: string;
  params: FieldParamsModel;
  style: ViewStyle;
}

/**
 * Absolute cells take no part in the row's flow, so leaving out columns that are out of sight does
 * not shift the others. In return, `style` has to bring the horizontal place and the width.
 */
const styles = StyleSheet.create({ cell: { position: 'absolute', justifyContent: 'center' } });

/** One cell of a row. */
export const GridField = memo(function GridField({
  column,
  value,
  slug,
  fieldType,
  recordId,
  params,
  style,
}: Props) {
  // Spread from an object because `View`'s prop types do not list this attribute, which browsers
  // pass on to screen readers.
  const place = { 'aria-colindex': column };
  return (
    <View
      role="cell"
      testID={`grid-record-field ${plainText(value)}`}
      style={[styles.cell, style]}
      {...place}
    >
      <HighlightWrapper slug={slug} recordId={recordId}>
        <Fields
          type={fieldType}
          slug={slug}
          recordId={recordId}
          fieldValue={value}
          params={params}
          editable={false}
        />
      </HighlightWrapper>
    </View>
  );
});
