/*
 * Wraps its children in the handle by which a sortable item is dragged. The inner view can take
 * the keyboard focus, so key presses on it bubble up to the `onKeyDown` of a surrounding
 * `MovableItem`, and it carries that item's move actions for screen readers.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Sortable from 'react-native-sortables';
import { useTranslation } from '@/i18n/useTranslation';
import { useRowActions } from './RowActions';

interface Props {
  /** What it moves. */
  name: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Drags a `MovableItem`. */
export function DragHandle({ name, style, children }: Props) {
  const { t } = useTranslation();
  return (
    <Sortable.Handle>
      <View
        {...useRowActions()}
        accessible
        testID={`drag-${name}`}
        role="button"
        tabIndex={0}
        aria-label={t('accessibility.move', { name })}
        style={style}
      >
        {children}
      </View>
    </Sortable.Handle>
  );
}
