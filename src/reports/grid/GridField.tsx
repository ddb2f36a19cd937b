import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/cells/Fields';
import { plainText } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/FieldModel';
import type { FieldType } from '@/model/FieldType';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';
import { useGrid } from './GridContext';
import { cellOffsets } from './gridGeometry';

interface Props {
  /** The empty text when the record has none. */
  value: unknown;
  slug: string;
  fieldType: FieldType;
  recordId: string;
  params: FieldParamsModel;
  width: number;
}

const styles = StyleSheet.create({ cell: { justifyContent: 'center' }, value: { maxWidth: '100%' } });

/** One value of a row. */
export const GridField = memo(function GridField({ value, slug, fieldType, recordId, params, width }: Props) {
  const { rowHeight, rowSize } = useGrid();
  return (
    <View
      testID={`grid-record-field ${plainText(value)}`}
      style={[styles.cell, { width, height: rowHeight }]}
    >
      <View style={[styles.value, { transform: [{ translateY: cellOffsets[rowSize] }] }]}>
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
    </View>
  );
});
