import { StyleSheet, View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { FieldType } from '@/model/fields/FieldType';
import { getInnermostField, getTargetField } from '@/model/fields/nestedFields';
import { isEmptyValue } from '@/utils/isEmptyValue';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ConfigurationErrorIcon } from './parts/drawings';
import { EmptyTitle } from './parts/EmptyTitle';
import { TargetCell } from './parts/TargetCell';

type Props = FieldCellProps & { isGroupTitle?: boolean };

const styles = StyleSheet.create({ error: { alignSelf: 'flex-start', justifyContent: 'center' } });

/** A sum, average etc., rendered by the cell of its result type, with numbers instead of symbols. */
export function RollupField({ fieldValue, params, recordId, isGroupTitle = false, ...views }: Props) {
  const source = getTargetField({ field_type: FieldType.rollupfield, params });
  if (!source) {
    return (
      <View testID="rollup-config-error" style={styles.error}>
        <ConfigurationErrorIcon fill={Colors.bRed} />
      </View>
    );
  }
  const { field_type: type, slug, params: settings } = getInnermostField(source);
  return (
    <CellFrame
      EmptyViewComponent={views.EmptyViewComponent}
      GroupViewComponent={views.GroupViewComponent}
      isEmpty={isEmptyValue(fieldValue) && Boolean(views.EmptyViewComponent)}
    >
      <TargetCell
        type={type}
        fieldValue={fieldValue}
        slug={slug}
        params={settings}
        recordId={recordId}
        editable={false}
        hasMargin={false}
        displayAsNumber
        EmptyViewComponent={isGroupTitle ? <EmptyTitle /> : views.EmptyViewComponent}
      />
    </CellFrame>
  );
}
