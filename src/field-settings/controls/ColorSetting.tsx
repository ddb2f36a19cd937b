/*
 * Shows a title and a row of colours for one colour setting of the field. The pressed colour goes
 * through `useSetting` straight into the sheet's form, and the form's value comes back as the
 * active colour.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { HorizontalColorPicker } from '@/ui/choices/HorizontalColorPicker';
import { Label } from './SettingTexts';
import { useSetting } from './useSetting';

/**
 * Without `colors`, the picker gets undefined and decides itself what it offers.
 */
type Props = {
  name?: 'color' | 'gradient_color';
  standard: string;
  /** Above the colours. */
  title?: string;
  colors?: readonly string[];
};

export function ColorSetting({ name = 'color', standard, title, colors }: Props) {
  const { t } = useTranslation();
  const [color, setColor] = useSetting(name, standard);
  return (
    <View style={{ marginBottom: 32 }}>
      <Label mb={8}>{title ?? t('color-picker.title')}</Label>
      <HorizontalColorPicker colors={colors} activeColor={color} handleColorPress={setColor} />
    </View>
  );
}
