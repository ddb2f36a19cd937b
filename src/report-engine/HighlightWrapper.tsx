import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { Theme } from '@/ui/theme/Theme';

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
/** How far the background extends beyond the value. */
const REACH = 8;

/** The background of a value that matches the search. */
export function getFindTint({ isLightTheme }: Theme): string {
  return isLightTheme
    ? withAlpha(ColorsMaterialPalette.darkBlue[400], 0.16)
    : withAlpha(ColorsMaterialPalette.darkBlue[300], 0.28);
}

const useStyles = makeStyles((theme) => ({
  cell: { minHeight: 20, marginHorizontal: -REACH, paddingHorizontal: REACH, borderRadius: 4 },
  /** Negative margins, so that the value does not move when the border appears or disappears. */
  bordered: { borderWidth: 1, marginVertical: -1, paddingHorizontal: REACH - 1 },
  found: { backgroundColor: getFindTint(theme) },
  board: { marginLeft: -REACH, paddingLeft: REACH, borderRadius: 4 },
  marked: { flexDirection: 'row' },
  value: { flex: 1 },
  bar: { alignSelf: 'center', width: 4, marginRight: 8, borderRadius: 8 },
  cardBar: { height: '60%' },
  kanbanBar: { height: '80%' },
}));

/** Marks a value that matches the search, or else colours it by the highlighting rules. */
export const HighlightWrapper = observer(function HighlightWrapper({
  slug,
  recordId,
  isKanban = false,
  isCard = false,
  children,
}: Props) {
  const styles = useStyles();
  const { findRecordStore, highlightedFieldsStore, spotlightItemsStore } = useStores();
  const { reportId } = useSolutionIdContext();

  const isFindOpened = findRecordStore.getIsFindOpened(reportId);
  const isFound = isFindOpened && highlightedFieldsStore.has(reportId, slug + recordId);
  const color = spotlightItemsStore.getFieldItem(reportId, recordId, slug)?.color;
  const isOnBoard = isKanban || isCard;

  const testID = isFound ? 'find-match' : undefined;
  if (isOnBoard) {
    return (
      <View
        testID={testID}
        style={[isFindOpened ? styles.cell : styles.board, color && styles.marked, isFound && styles.found]}
      >
        {color ? (
          <View
            style={[styles.bar, isCard ? styles.cardBar : styles.kanbanBar, { backgroundColor: color }]}
          />
        ) : null}
        {color ? <View style={styles.value}>{children}</View> : children}
      </View>
    );
  }
  const tint = isFound ? styles.found.backgroundColor : color && withAlpha(color, SPOTLIGHT_TINT);
  return (
    <View
      testID={testID}
      style={[
        styles.cell,
        { backgroundColor: tint },
        color && tint ? [styles.bordered, { borderColor: withAlpha(tint, BORDER_TINT) }] : undefined,
      ]}
    >
      {children}
    </View>
  );
});
