/*
 * Edits the list of colours that is a colour field's default. Present colours are drawn by
 * ColorPicker with a clear button, and new ones come from a separate sheet that calls back with a
 * name and a hex value. Both ways build a new list and hand it to setColors, without changing the
 * old one.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { type ColorEntry, ColorPicker } from '@/cells/ColorPicker';
import { asList } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { ModalScreens } from '@/navigation/routes';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/**
 * One shared array, so the starting value is the same object in each render.
 */
const noColors: readonly ColorEntry[] = [];

export const ColorPickerDefaults = observer(function ColorPickerDefaults() {
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const settings = useCurrentSettings();
  const [value, setColors] = useDefaultValue(noColors);
  const colors = asList(value) as readonly ColorEntry[];
  const isSingle = !allowsSeveral({ field_type: 'colorpickerfield', params: settings });

  const addColor = () =>
    openSheet(ModalScreens.editColorPicker, {
      // Where several colours are allowed, adding blue to a list of red gives red and blue;
      // otherwise the old list is dropped and blue stands alone.
      onColorPickerChange: (name, hex) => setColors([...(isSingle ? [] : colors), { name, value: hex }]),
    });
  return (
    <DefaultEditor label={t('field-types.color-picker.defaults.label')}>
      {colors.length > 0 ? (
        <ColorPicker
          fieldValue={colors}
          params={settings}
          hasBorderRadius={false}
          shouldShowClearButton
          onClear={(_color, index) => setColors(colors.toSpliced(index, 1))}
        />
      ) : null}
      <View style={{ marginTop: 16 }}>
        <AddItemButton
          title={t('field-types.color-picker.defaults.add')}
          color={adaptiveSolutionColor}
          onPress={addColor}
        />
      </View>
    </DefaultEditor>
  );
});
