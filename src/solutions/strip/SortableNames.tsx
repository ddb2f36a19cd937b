import { type ComponentRef, type ReactElement, useLayoutEffect, useMemo } from 'react';
import type { ScrollView } from 'react-native';
import { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import type { AppListItemModel } from '@/api/appListValidations';
import { useLatest } from '@/utils/useLatest';
import { useApplicationOrder } from '../useApplicationOrder';

type Scroller = ComponentRef<typeof ScrollView>;

export interface SortableNamesProps {
  applications: AppListItemModel[];
  /** The strip around them, which scrolls while a name is dragged to its edge. */
  scroller: Scroller;
  height: number;
  renderName(application: AppListItemModel): ReactElement;
}

/** The names in the strip, for members who may reorder them. */
export function SortableNames({ applications, scroller, height, renderName }: SortableNamesProps) {
  const { orderKey, saveOrder } = useApplicationOrder();
  const save = useLatest(saveOrder);
  const row = useAnimatedRef<Scroller>();
  useLayoutEffect(() => void row(scroller), [row, scroller]);
  // Memoised, because it takes long to render and a switch to another application changes nothing in it.
  return useMemo(
    () => (
      <Sortable.Grid
        key={orderKey}
        rows={1}
        rowHeight={height}
        data={applications}
        keyExtractor={(application) => application.id}
        scrollableRef={row}
        autoScrollDirection="horizontal"
        overDrag="horizontal"
        onDragEnd={({ fromIndex, toIndex, data }) => void save.current(fromIndex, toIndex, data)}
        renderItem={({ item }) => renderName(item)}
      />
    ),
    [orderKey, height, applications, row, save, renderName],
  );
}
