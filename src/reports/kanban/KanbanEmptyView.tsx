import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { NewCardLabel } from './NewCardLabel';

interface Props {
  height: number;
  onItemAdd: () => void;
}

const useStyles = makeStyles(() => ({
  box: { width: '100%', justifyContent: 'flex-end', paddingBottom: 17, borderRadius: 8 },
}));

/** Fills a cell without cards; a press adds a record. */
export function KanbanEmptyView({ height, onItemAdd }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable testID="kanban-new-ticket" onPress={onItemAdd} style={[styles.box, { height }]}>
      <NewCardLabel text={t('common.new')} />
    </Touchable>
  );
}
