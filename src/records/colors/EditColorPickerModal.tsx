import { useState } from 'react';
import { View } from 'react-native';
import { asHSV, ColorPickerDisplayFormat, hex } from '@/fields/colorFormats';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { EditNameTextInput } from '@/ui/inputs/EditNameTextInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { isEqual } from '@/utils/lists';
import { trimTyped } from '@/utils/typedTexts';
import { useHolds } from '@/utils/useHolds';
import { EditColorInput } from './EditColorInput';
import type { Hsv } from './Hsv';
import { HsvPicker } from './HsvPicker';

const black: Hsv = { hue: 0, saturation: 0, lightness: 0 };

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { padding: 16, paddingBottom: 32, gap: 20 },
  swatch: { width: 28, height: 28, marginRight: 12, borderRadius: 6 },
}));

function readColor(text: string | undefined): Hsv {
  if (!text) return black;
  const { h, s, v } = asHSV(text).hex;
  return { hue: h, saturation: s, lightness: v };
}

/** Picks and names a colour. The opener of the screen saves the result. */
export function EditColorPickerModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const params = useParams('editColorPicker');
  const [opened] = useState(() => ({ name: params.name ?? '', value: readColor(params.colorPickerValue) }));
  const [name, setName] = useState(opened.name);
  const [value, setValue] = useState(opened.value);
  const [isInvalid, holdDone] = useHolds();
  const isEdited = name !== opened.name || !isEqual(value, opened.value);
  const leave = useConfirmLeave(isInvalid || isEdited);
  const color = hex(value);

  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('color-picker.select')}
        onCancel={leave}
        rightComponent="done"
        isActiveRightComponent={!isInvalid}
        rightComponentAction={() => {
          // Other clients write colours in other ways, which a new name must not change.
          const kept = isEqual(value, opened.value) ? params.colorPickerValue : undefined;
          // Others may have changed or removed the colour since it was opened. A new one can be black.
          if (isEdited || !params.colorPickerValue)
            params.onColorPickerChange(trimTyped(name), kept || color);
          leave();
        }}
      />
      <HeaderDivider />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <EditNameTextInput
          testID="custom-color-name"
          accessibilityLabel={t('color-picker-field.create.placeholder')}
          placeholder={t('color-picker-field.create.placeholder')}
          value={name}
          onChangeText={setName}
          leftComponent={<View style={[styles.swatch, { backgroundColor: color }]} />}
        />
        <HsvPicker value={value} onChange={setValue} />
        {Object.values(ColorPickerDisplayFormat).map((format) => (
          <EditColorInput
            key={format}
            format={format}
            color={color}
            onChange={setValue}
            onInvalid={holdDone}
          />
        ))}
      </KeyboardScrollView>
    </View>
  );
}
