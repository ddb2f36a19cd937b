import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { asHSV, type ColorPickerDisplayFormat, displayValue, hex, regex } from '@/fields/colorFormats';
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput } from '@/ui/inputs/TextInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { withoutMarks } from '@/utils/typedTexts';
import type { Hsv } from './Hsv';

type Props = {
  format: ColorPickerDisplayFormat;
  color: string;
  onChange: (value: Hsv) => void;
  /** Called while the text is no colour; the function that it returns ends that. */
  onInvalid: () => () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  title: { textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

/**
 * A colour as text. Invalid input stays as typed until the field loses the focus or another colour is picked.
 */
export function EditColorInput({ format, color, onChange, onInvalid }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [typed, setTyped] = useState<{ text: string; color: string }>();
  const text = typed?.color === color ? typed.text : displayValue(color, true)[format];

  const isInvalid = !regex[format].test(withoutMarks(text));
  useEffect(() => (isInvalid ? onInvalid() : undefined), [isInvalid, onInvalid]);

  const change = (newText: string) => {
    const read = withoutMarks(newText);
    if (!regex[format].test(read)) {
      setTyped({ text: newText, color });
      return;
    }
    const { h, s, v } = asHSV(read)[format];
    const value: Hsv = { hue: h, saturation: s, lightness: v };
    setTyped({ text: newText, color: hex(value) });
    onChange(value);
  };
  return (
    <View>
      <SmallFont style={styles.title}>{format}</SmallFont>
      <TextInput
        testID={`color-data-input-${format}`}
        accessibilityLabel={format}
        value={text}
        onChangeText={change}
        onBlur={() => {
          // Keep an invalid text, together with its error message.
          if (!isInvalid) setTyped(undefined);
        }}
        autoCapitalize="none"
        autoCorrect={false}
        isError={isInvalid}
        errorText={t('color-picker-field.error')}
      />
    </View>
  );
}
