import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { textMember } from '@/fields/readValue';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { InlineHtml } from '@/ui/rich-text/InlineHtml';
import type { FieldCellProps } from './FieldCellProps';
import { useIsOnGrid } from './parts/useIsOnBoard';

const styles = StyleSheet.create({
  onGrid: { minHeight: 35, justifyContent: 'center', overflow: 'hidden' },
});

/** The beginning of a rich document. */
export const KavroDocField = observer(function KavroDocField({ fieldValue, numberOfLines }: FieldCellProps) {
  const isOnGrid = useIsOnGrid();
  // The platform writes no preview for the items of a sub-items field.
  const preview = textMember(fieldValue, 'preview') || getHtml(fieldValue as Partial<KavroDocValue> | null);
  if (!preview) return null;
  return (
    <View style={isOnGrid && styles.onGrid}>
      <InlineHtml html={preview} numberOfLines={isOnGrid ? 1 : numberOfLines} />
    </View>
  );
});
