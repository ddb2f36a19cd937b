/*
 * Shows an address as text behind an optional map marker. The text decides whether the frame
 * counts as empty, while the coordinates only decide the marker's colour, so an address typed
 * without a place still appears.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { getDisplayFieldValue } from '@/fields/configs/AddressFieldConfig';
import { textMember } from '@/fields/readValue';
import { Colors } from '@/model/colors/Colors';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { BoardMargin } from './parts/BoardMargin';
import { CellFrame } from './parts/CellFrame';
import { MapMarkerIcon } from './parts/drawings';
import { useIsOnBoard } from './parts/useIsOnBoard';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  marker: { flexShrink: 0, marginRight: 4 },
  text: { flexShrink: 1 },
});

/**
 * A `numberOfLines` of 0 becomes `undefined` and lifts the limit, so the whole address wraps;
 * without the prop it is cut to one line.
 */
export const AddressField = observer(function AddressField({
  fieldValue,
  showIcon = true,
  numberOfLines = 1,
  ...views
}: FieldCellProps) {
  const { mainSolutionColor } = useCurrentSolution();
  const isOnBoard = useIsOnBoard();
  const text = getDisplayFieldValue(fieldValue);
  // Both coordinates are required: with just a latitude the marker stays grey, with both it takes
  // the colour of the solution.
  const hasPlace =
    textMember(fieldValue, 'location_latitude') && textMember(fieldValue, 'location_longitude');
  return (
    <CellFrame {...views} isEmpty={!text}>
      <BoardMargin>
        <View style={styles.row}>
          {showIcon ? (
            <View style={styles.marker}>
              <MapMarkerIcon size={isOnBoard ? 10 : 16} fill={hasPlace ? mainSolutionColor : Colors.wGrey} />
            </View>
          ) : null}
          <SmallFont
            testID="address-field-label"
            numberOfLines={numberOfLines || undefined}
            style={styles.text}
          >
            {text}
          </SmallFont>
        </View>
      </BoardMargin>
    </CellFrame>
  );
});
