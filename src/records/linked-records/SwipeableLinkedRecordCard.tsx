import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { getTitle } from '@/fields/getTitle';
import { useTranslation } from '@/i18n/useTranslation';
import { SwipeableRow } from '@/ui/lists/SwipeableRow';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { LinkedRecordCard } from './LinkedRecordCard';

type Props = ComponentProps<typeof LinkedRecordCard> & {
  canUnlink: boolean;
  onUnlink: () => void;
  onMore: () => void;
};

const useStyles = makeStyles(() => ({ row: { borderRadius: 8 } }));

export const SwipeableLinkedRecordCard = observer(function SwipeableLinkedRecordCard({
  canUnlink,
  onUnlink,
  onMore,
  ...card
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  const andClose = (action: () => void) => (close: () => void) => {
    close();
    action();
  };
  return (
    <SwipeableRow
      name={getTitle(card.record) || t('record.default-title')}
      isEnabled={canUnlink}
      actionWidth={70}
      actions={[
        { title: t('linked-record.unlink'), color: main.error, onPress: andClose(onUnlink) },
        { title: t('linked-record.more'), color: main.inactive, onPress: andClose(onMore) },
      ]}
      style={styles.row}
    >
      <LinkedRecordCard {...card} />
    </SwipeableRow>
  );
});
