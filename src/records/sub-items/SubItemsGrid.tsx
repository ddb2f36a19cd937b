import { observer } from 'mobx-react-lite';
import { type ComponentRef, useMemo, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import type { SubItem } from '@/fields/configs/SubItemsFieldConfig';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getSubItemsView } from '@/model/fields/subItems';
import { selectedFieldItem } from '@/model/reports/fieldsToDisplay';
import { useIsViewOnly, useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { filterMap } from '@/utils/lists';
import { defineWidth } from './defineWidth';
import { SubItemRow } from './SubItemRow';
import { SIDE, useStyles } from './SubItemsGrid.styles';
import { SubItemsHeader } from './SubItemsHeader';
import { useColumnActions } from './useColumnActions';

type Props = {
  field: FieldModel;
  items: readonly SubItem[];
  recordId: string;
  editable: boolean;
  onOpen: (itemId: string, position: number) => void;
  onDelete: (itemId: string) => void;
};

const TITLE_SLUG = 'name';

/** The items as a table, whose header and rows scroll horizontally together. */
export const SubItemsGrid = observer(function SubItemsGrid(props: Props) {
  const { field, items, recordId, editable, onOpen, onDelete } = props;
  const { structure = [], visible_fields: slugs } = field.params;
  const styles = useStyles();
  const isViewOnly = useIsViewOnly();
  const { canEditSolution } = useWorkspacePermissions().permissions;
  const openColumnActions = useColumnActions(field);
  const scroller = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const [scrollX] = useState(() => new Animated.Value(0));
  const onScroll = useMemo(
    () => Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], { useNativeDriver }),
    [scrollX],
  );
  const columns = filterMap(slugs, (slug) =>
    slug === TITLE_SLUG ? undefined : selectedFieldItem(structure, slug),
  );

  const [width, setWidth] = useState(0);
  const tableWidth = columns.reduce(
    (sum, column) => sum + defineWidth(column.field_type, column.params.scale),
    SIDE,
  );
  const isScrollable = width > 0 && tableWidth > width;

  const table = (
    <View style={styles.table}>
      <SubItemsHeader
        columns={columns}
        rules={getSubItemsView(field).sort_data ?? []}
        // Changes here apply to all members.
        onPress={editable && canEditSolution ? openColumnActions : undefined}
      />
      <GrowingRows>
        {items.map((item, index) => (
          <View key={item.id}>
            <SubItemRow
              item={item}
              index={index}
              titleColumn={structure.find(({ slug }) => slug === TITLE_SLUG)}
              columns={columns}
              structure={structure}
              recordId={recordId}
              scrollX={scrollX}
              canDelete={editable && !isViewOnly}
              isScrollable={isScrollable}
              onPress={editable ? () => onOpen(item.id, index) : undefined}
              onDelete={() => onDelete(item.id)}
              onActionsShown={() => scroller.current?.scrollToEnd({ animated: true })}
            />
            <View style={styles.divider} />
          </View>
        ))}
      </GrowingRows>
    </View>
  );
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.grid}>
      {/* Render a scroller only if needed, because it would block the swipe gestures of its rows. */}
      {isScrollable ? (
        <Animated.ScrollView
          ref={scroller}
          horizontal
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={1}
          onScroll={onScroll}
        >
          {table}
        </Animated.ScrollView>
      ) : (
        table
      )}
    </View>
  );
});
