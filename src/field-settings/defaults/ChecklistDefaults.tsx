/*
 * Edits the checklist that is stored as a field's default. The stored value is read into a
 * checklist, a controller works on it, and both the controller's changes and a new order of the
 * items go back through the same setValue, which leads to the next render. Before the sheet saves,
 * the controller is asked to settle.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { useStores } from '@/stores/useStores';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { emptyChecklist, readChecklist, withItems } from '@/ui/checklist/ChecklistValue';
import { DragItem } from '@/ui/checklist/DragItem';
import { useChecklistFieldController } from '@/ui/checklist/useChecklistFieldController';
import { SortableList } from '@/ui/lists/SortableList';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { Label } from '../controls/SettingTexts';
import { useBeforeSave } from '../sheet/FieldSheetContext';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/** The items with which every new checklist starts. */
export const ChecklistDefaults = observer(function ChecklistDefaults() {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const color = useCurrentSettings().color ?? Colors.dBlue;
  const [value, setValue] = useDefaultValue<unknown>(emptyChecklist);
  // Reads the value again only when it changes, so other renders hand the controller the same
  // checklist object.
  const checklist = useMemo(() => readChecklist(value), [value]);
  const controller = useChecklistFieldController(checklist, setValue);
  // Settling is asynchronous and is awaited; a result of undefined makes this callback give false,
  // and any other gives true.
  useBeforeSave(async () => (await controller.settle()) !== undefined);

  return (
    <View
      // A plain view, so that it is not a tab stop. A press on it ends editing the current text.
      onStartShouldSetResponder={() => true}
      onResponderRelease={fieldStore.triggerRichTextBlur}
      style={{ flex: 1 }}
    >
      <SortableList
        items={controller.items}
        keyOf={controller.keyOf}
        onReorder={(items) => setValue(withItems(checklist, items))}
        header={<Label mb={8}>{t('field-types.checklist.defaults.label')}</Label>}
        renderItem={(item) => <DragItem isDefaultTab item={item} controller={controller} color={color} />}
        footer={
          <AddItemButton
            title={t('field-types.checklist.defaults.add-item')}
            color={adaptiveSolutionColor}
            onPress={() => {
              // Ends the editing of the current text before the new item is added, with the same
              // call that a press on the surrounding view makes.
              fieldStore.triggerRichTextBlur();
              controller.onItemAdd();
            }}
          />
        }
      />
    </View>
  );
});
