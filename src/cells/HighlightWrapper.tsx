/*
 * Wraps a value to show two independent marks: a find result and the colour of a highlighting
 * rule. Off the boards the rule's colour tints the background; on boards and cards it becomes a
 * bar beside the value. A find result has its own background, which takes precedence over the
 * tint. As an observer it redraws when the stores it reads change.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/ColorsMaterialPalette';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { withAlpha } from '@/ui/colors';
import { makeStyles } from '@/ui/theme/makeStyles';

type Props = {
  slug: string;
  recordId: string;
  isKanban?: boolean;
  isCard?: boolean;
  children: ReactNode;
};

/** How far the tint reaches beyond the value. */
const REACH = 8;

/**
 * Negative margin and padding cancel out, so the tint reaches 8 beyond the value without moving
 * it. With a border, 1 of border and 7 of padding again make 8, and the vertical margin of -1
 * makes up for the border's height.
 */
const useStyles = makeStyles(({ isLightTheme }) => ({
  cell: {
    minHeight: 20,
    marginHorizontal: -REACH,
    paddingHorizontal: REACH,
    borderRadius: 4,
  },
  /** Keeps the value in place when a border comes and goes. */
  bordered: { borderWidth: 1, marginVertical: -1, paddingHorizontal: REACH - 1 },
  board: {
    flexDirection: 'row',
    marginLeft: -REACH,
    paddingLeft: REACH,
    borderRadius: 4,
  },
  boardContent: { flex: 1 },
  bar: { alignSelf: 'center', width: 4, height: '80%', marginRight: 8, borderRadius: 8 },
  cardBar: { height: '60%' },
  found: {
    backgroundColor: isLightTheme
      ? withAlpha(ColorsMaterialPalette.darkBlue[400], 0.16)
      : withAlpha(ColorsMaterialPalette.darkBlue[300], 0.28),
  },
}));

/** Marks a value that the find bar has found, or that a highlighting rule colours. */
export const HighlightWrapper = observer(function HighlightWrapper({
  slug,
  recordId,
  isKanban = false,
  isCard = false,
  children,
}: Props) {
  const styles = useStyles();
  const { reportId } = useSolutionIdContext();
  const { findRecordStore, highlightedFieldsStore, spotlightItemsStore } = useStores();
  const isOnBoard = isKanban || isCard;
  const isFindOpened = findRecordStore.getIsFindOpened(reportId);
  // The key is the slug followed directly by the record ID, so entries in the store must be built
  // in the same order. With the find bar closed the set is not read, and old results leave no
  // mark.
  const isFound = isFindOpened && highlightedFieldsStore.get(reportId).has(slug + recordId);
  const color = spotlightItemsStore.getFieldItem(reportId, recordId, slug)?.color;

  // Without a rule colour this is a falsy value, which the layouts below use to leave the bar out.
  const bar = isOnBoard && color && (
    <View style={[styles.bar, isCard && styles.cardBar, { backgroundColor: color }]} />
  );
  // With the find bar closed a board has no background to draw, so this simpler row is enough.
  if (isOnBoard && !isFindOpened) {
    return (
      <View style={styles.board}>
        {bar}
        <View style={styles.boardContent}>{children}</View>
      </View>
    );
  }
  // On a board the bar already shows the colour, so the background is not tinted as well.
  const tint = isOnBoard ? undefined : color;
  // For a found value the border follows the find colour instead of the rule's. It is applied just
  // when there is a tint, since a find result alone has no border.
  const borderColor = isFound ? styles.found.backgroundColor : tint;
  // The order of the styles matters: the find background comes last and so replaces the tint.
  return (
    <View
      style={[
        styles.cell,
        tint ? [styles.bordered, { backgroundColor: withAlpha(tint, 0.16) }] : null,
        tint && borderColor ? { borderColor: withAlpha(borderColor, 0.36) } : null,
        isFound && styles.found,
      ]}
    >
      {bar ? (
        <View style={{ flexDirection: 'row' }}>
          {bar}
          <View style={styles.boardContent}>{children}</View>
        </View>
      ) : (
        children
      )}
    </View>
  );
});
