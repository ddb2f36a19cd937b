import { memo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { nameAround } from '@/ui/buttons/aroundButtons';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { RecordCard } from '../record-cards/RecordCard';
import { useBoard } from './BoardContext';
import type { PlacedCard } from './boardLayout';
import { NewCardLabel } from './NewCardLabel';

const useStyles = makeStyles(() => ({
  card: { position: 'absolute' },
  add: { height: 20, marginTop: 12, justifyContent: 'center' },
}));

/** A record on the board, with "New" below it. */
export const KanbanCard = memo(function KanbanCard({ record, columnTitle, left, top }: PlacedCard) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { cardWidth, onItemAdd } = useBoard();
  return (
    <View
      testID="kanban-card"
      // In browsers, screen readers announce the column when they reach its first card, and each card's own name.
      role="group"
      {...nameAround(columnTitle)}
      style={[styles.card, { left, top, width: cardWidth }]}
    >
      <KanbanCardBody record={record} />
      {onItemAdd ? (
        <Touchable onPress={onItemAdd} style={styles.add}>
          <NewCardLabel text={t('common.new')} />
        </Touchable>
      ) : null}
    </View>
  );
});

export function KanbanCardBody({ record }: { record: RecordModel }) {
  const { cardWidth, cardHeight, coverSlug, coverHeight, onRowPress, setHorizontalEnable } = useBoard();
  return (
    <RecordCard
      isKanban
      record={record}
      width={cardWidth}
      height={cardHeight}
      coverSlug={coverSlug}
      coverHeight={coverHeight}
      onPress={onRowPress}
      setHorizontalEnable={setHorizontalEnable}
    />
  );
}
