/*
 * Draws a checklist with a progress bar, its items and, when allowed, a button that adds one. The
 * items come from the parent, and changes go through the optional controller, which is also handed
 * to each row. This component keeps no state of its own, so the bar follows whatever list it is
 * given.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { FilledBar } from '@/cells/parts/FilledBar';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { DragItem } from '@/ui/checklist/DragItem';
import type { ChecklistController } from '@/ui/checklist/useChecklistFieldController';
import type { ChecklistItem } from '@/ui/kavro-doc/useReachTextOps';
import { GrowingList } from '@/ui/lists/GrowingList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  items: readonly ChecklistItem[];
  /** Without it, the list is read-only. */
  controller?: ChecklistController;
  /**
   * Also passed to each row, so it affects more than the button at the bottom.
   */
  canAdd?: boolean;
  color?: string | null;
  fieldModalWidth?: number;
};

const useStyles = makeStyles(({ colors }) => ({
  progress: { flexDirection: 'row', alignItems: 'center', minHeight: 24, marginBottom: 4, gap: 8 },
  bar: { flex: 1 },
  counter: { fontWeight: '400', color: colors.texts.gray },
}));

/** The progress of a checklist, and its items. */
export const ChecklistEdit = observer(function ChecklistEdit({
  items,
  controller,
  canAdd = true,
  color,
  fieldModalWidth,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const isViewOnly = useIsViewOnly();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  // An empty string falls back to the theme color as well as null does. The same color is used for
  // the bar and the items.
  const barColor = color || theme.colors.main.primary;
  // With 3 of 4 items completed, the share is 0.75 and the counter reads (3/4). An empty list
  // gives a share of 0 instead of dividing by zero, and the counter stays hidden until something
  // is completed.
  const completed = items.filter((item) => item.completed).length;
  return (
    <View testID="record-check-list">
      <View style={styles.progress}>
        <FilledBar
          share={items.length > 0 ? completed / items.length : 0}
          color={barColor}
          height={8}
          style={styles.bar}
        />
        {completed > 0 ? (
          <SmallFont style={styles.counter}>{`(${completed}/${items.length})`}</SmallFont>
        ) : null}
      </View>
      <GrowingList>
        {items.map((item) => (
          <DragItem
            key={controller?.keyOf(item) ?? item.id}
            item={item}
            controller={controller}
            canAdd={canAdd}
            color={barColor}
            fieldModalWidth={fieldModalWidth}
          />
        ))}
      </GrowingList>
      {controller && canAdd && !isViewOnly ? (
        <AddItemButton
          title={t('field-types.checklist.add-new-item')}
          color={adaptiveSolutionColor}
          onPress={() => {
            // The blur is triggered before the item is added, so a text editor reacting to it does
            // so while the list is still unchanged.
            fieldStore.triggerRichTextBlur();
            controller.onItemAdd();
          }}
        />
      ) : null}
    </View>
  );
});
