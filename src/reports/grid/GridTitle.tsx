import { StyleSheet, View } from 'react-native';
import { RecordTitleField } from '@/cells/RecordTitleField';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';
import { useGrid } from './GridContext';
import { CARD_MARGIN, CARD_PADDING, TITLE_SLUG, titleOffsets } from './gridGeometry';
import { StaysInView } from './StaysInView';

const LINE_HEIGHT = 20;

const styles = StyleSheet.create({
  // Above the cells, which are as high as the row and come later for screen readers.
  layer: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  text: { flexShrink: 1, minWidth: 0 },
  title: { flexDirection: 'row', paddingHorizontal: CARD_PADDING },
});

const firstColumn = { 'aria-colindex': 1 };

/** The record's title, above its values; it stays visible during horizontal scrolling. */
export function GridTitle({ record }: { record: RecordModel }) {
  const { t } = useTranslation();
  const { columns, fontScale, rowHeight, rowSize, scrollX, viewWidth } = useGrid();
  // Without values below it, the title is centred vertically.
  const top =
    columns.length > 0 ? titleOffsets[rowSize] * fontScale : (rowHeight - LINE_HEIGHT * fontScale) / 2;
  return (
    <View pointerEvents="none" style={[styles.layer, { top }]}>
      <StaysInView
        scrollX={scrollX}
        start={CARD_MARGIN}
        style={[styles.title, { width: viewWidth - 2 * CARD_MARGIN }]}
      >
        <View role="rowheader" testID="grid-row-title" style={styles.text} {...firstColumn}>
          <HighlightWrapper slug={TITLE_SLUG} recordId={record.id}>
            <RecordTitleField fieldValue={record.title || t('record.default-title')} />
          </HighlightWrapper>
        </View>
      </StaysInView>
    </View>
  );
}
