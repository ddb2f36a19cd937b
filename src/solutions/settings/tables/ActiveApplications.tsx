/*
 * Renders the active tables as rows that can be dragged or moved by steps, and passes both kinds
 * of move to the shared order hook. `canSort` turns both off together, while opening and editing
 * rows don't depend on it.
 */
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';
import type { AppListItemModel } from '@/api/appListValidations';
import { MovableItem } from '@/ui/lists/MovableItem';
import { SortableRows } from '@/ui/lists/SortableRows';
import { useApplicationOrder } from '../../useApplicationOrder';
import { ApplicationRow } from './ApplicationRow';

interface Props {
  applications: AppListItemModel[];
  canSort: boolean;
  canEdit: boolean;
  scroller: AnimatedRef<Animated.ScrollView>;
  onOpen: (applicationId: string) => void;
}

/**
 * Defined once outside the component, so the rows get the same handler on each render.
 */
const ignore = () => undefined;

/** The list of tables, which some members can reorder. */
export function ActiveApplications({ applications, canSort, canEdit, scroller, onOpen }: Props) {
  // A drag reports two positions and the list, a step only the distance and the table's id.
  // Nothing here waits for either to be saved.
  const { orderKey, saveOrder, moveBy } = useApplicationOrder();

  return (
    <SortableRows
      orderKey={orderKey}
      data={applications}
      keyExtractor={(item) => item.id}
      sortEnabled={canSort}
      scrollableRef={scroller}
      activeItemScale={1.03}
      onDragEnd={({ fromIndex, toIndex, data }) => void saveOrder(fromIndex, toIndex, data)}
      renderItem={({ item }) => (
        <MovableItem onMove={canSort ? (step) => void moveBy(step, item.id) : undefined}>
          <ApplicationRow
            application={item}
            canEdit={canEdit}
            onOpen={onOpen}
            onLongPress={canSort ? ignore : undefined}
          />
        </MovableItem>
      )}
    />
  );
}
