import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/ColorsMaterialPalette';
import { SpotlightType } from '@/model/SpotlightType';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { withAlpha } from '@/ui/colors';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  /** The field whose value is shown. */
  slug: string;
  recordId: string;
  isKanban?: boolean;
  isCard?: boolean;
  children?: ReactNode;
}

const SPOTLIGHT_TINT = 0.16;
const BORDER_TINT = 0.36;

const styles = StyleSheet.create({
  cell: { minHeight: 20, marginHorizontal: -8, paddingLeft: 8, borderRadius: 4 },
  board: { flexDirection: 'row', marginLeft: -8, paddingLeft: 8, borderRadius: 4 },
  bar: { width: 4, marginRight: 8, borderRadius: 8 },
  cardBar: { height: '60%' },
  kanbanBar: { height: '80%', alignSelf: 'flex-end', marginBottom: -16 },
});

/** Shows whether a value matches what is looked for, else the colour that a highlighting rule gives it. */
export const HighlightWrapper = observer(function HighlightWrapper({
  slug,
  recordId,
  isKanban = false,
  isCard = false,
  children,
}: Props) {
  const { findRecordStore, highlightedFieldsStore, spotlightItemsStore } = useStores();
  const { reportId } = useSolutionIdContext();
  const { isLightTheme } = useTheme().currentTheme;

  const isFindOpened = findRecordStore.getIsFindOpened(reportId);
  const isFound = isFindOpened && highlightedFieldsStore.get(reportId).has(slug + recordId);
  const item = spotlightItemsStore.getFieldItem(reportId, recordId, slug);
  const isOnBoard = isKanban || isCard;

  const { darkBlue } = ColorsMaterialPalette;
  const findTint = isLightTheme ? withAlpha(darkBlue[400], 0.16) : withAlpha(darkBlue[300], 0.28);
  const spotlightTint = item && !isOnBoard ? withAlpha(item.color, SPOTLIGHT_TINT) : undefined;
  const backgroundColor = isFound ? findTint : (spotlightTint ?? 'transparent');
  const border = spotlightTint && { borderWidth: 1, borderColor: withAlpha(backgroundColor, BORDER_TINT) };

  return (
    <View
      testID={isFound ? 'find-match' : undefined}
      style={[isOnBoard && !isFindOpened ? styles.board : styles.cell, { backgroundColor }, border]}
    >
      {isOnBoard && item?.type === SpotlightType.field ? (
        <View
          style={[styles.bar, isCard ? styles.cardBar : styles.kanbanBar, { backgroundColor: item.color }]}
        />
      ) : null}
      {children}
    </View>
  );
});
