import { View } from 'react-native';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';
import type { AppListItemModel } from '@/api/appListValidations';
import { getKeyMove, type MoveKeyEvent } from '@/ui/lists/getKeyMove';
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

const ignore = () => undefined;

/** The sortable list of tables: drag them, or press Alt with an arrow key. */
export function ActiveApplications({ applications, canSort, canEdit, scroller, onOpen }: Props) {
  const { orderKey, saveOrder } = useApplicationOrder();

  const moveByKey = (item: AppListItemModel, event: MoveKeyEvent) => {
    const move = canSort && getKeyMove(event);
    if (!move) return;
    const from = applications.indexOf(item);
    const to = from + move;
    if (to < 0 || to >= applications.length) return;
    void saveOrder(from, to, applications.toSpliced(from, 1).toSpliced(to, 0, item));
  };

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
        <View onKeyDown={(event: MoveKeyEvent) => moveByKey(item, event)}>
          <ApplicationRow
            application={item}
            canEdit={canEdit}
            onOpen={onOpen}
            onLongPress={canSort ? ignore : undefined}
          />
        </View>
      )}
    />
  );
}
