import { View, type ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getKeyMove, type MoveKeyEvent } from './getKeyMove';
import { RowActions } from './RowActions';

type Props = ViewProps & {
  /** Called with -1 for up, 1 for down. Without it, the item stays where it is. */
  onMove: ((step: -1 | 1) => void) | undefined;
};

/** An item to drag. Alt with an arrow key moves it too, and so do screen readers on phones (`RowActions`). */
export function MovableItem({ onMove, children, ...props }: Props) {
  const { t } = useTranslation();
  const actions = onMove
    ? [
        { title: t('record.section-modal-move-up'), perform: () => onMove(-1) },
        { title: t('record.section-modal-move-down'), perform: () => onMove(1) },
      ]
    : [];
  return (
    <View
      {...props}
      onKeyDown={(event: MoveKeyEvent) => {
        const step = onMove && getKeyMove(event);
        if (step) onMove(step);
      }}
    >
      <RowActions actions={actions}>{children}</RowActions>
    </View>
  );
}
