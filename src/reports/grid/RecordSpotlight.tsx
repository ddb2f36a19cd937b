import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { withAlpha } from '@/ui/theme/colors';
import { useGrid } from './GridContext';

const TINT = 0.1;
const GROUP_BAR_WIDTH = 6;

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderRadius: 12 },
  bar: { position: 'absolute', top: '15%', left: 2, width: 4, height: '70%', borderRadius: 8 },
});

/** The highlighting colour of a record: a tint on the whole card, and the full colour in a bar. */
export const RecordSpotlight = observer(function RecordSpotlight({
  recordId,
  hasGroupBar,
}: {
  recordId: string;
  hasGroupBar: boolean;
}) {
  const { reportId } = useGrid();
  const { spotlightItemsStore } = useStores();
  const color = spotlightItemsStore.getRecordItem(reportId, recordId)?.color;
  if (!color) return null;
  const tint = withAlpha(color, TINT);
  return (
    <>
      <View testID={`grid-record-${tint}`} style={[styles.fill, { backgroundColor: tint }]} />
      <View
        style={[
          styles.bar,
          { backgroundColor: color, transform: [{ translateX: hasGroupBar ? GROUP_BAR_WIDTH : 0 }] },
        ]}
      />
    </>
  );
});
