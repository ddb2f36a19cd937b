/*
 * Binds one text setting to an underlined input with a title. Each typed change goes into the
 * form, trimmed first if asked for, and the error that validation leaves there comes back to be
 * shown at the input.
 */
import { View } from 'react-native';
import { TextInput, type TextInputProps } from '@/ui/inputs/TextInput';
import { trimTyped } from '@/utils/typedTexts';
import { Label } from './SettingTexts';
import { useSetting } from './useSetting';

type Props = Pick<TextInputProps, 'placeholder' | 'maxLength' | 'testID'> & {
  name: 'prefix' | 'suffix' | 'placeholder' | 'rating_lowest' | 'rating_highest';
  title: string;
  standard?: string;
  /** Returns the error message, or true. */
  validate?: (text: string) => string | boolean;
  /** Drops the blank that phone keyboards add. */
  isTrimmed?: boolean;
};

/** A setting that is a short text. */
export function TextSetting({ name, title, standard = '', validate, isTrimmed = false, ...props }: Props) {
  // Without `validate`, undefined is passed on and the setting has no rule. Otherwise null or
  // undefined is checked as an empty text, the same text that the input shows for it.
  const [text, setText, error] = useSetting(
    name,
    standard,
    validate && ((value) => validate(String(value ?? ''))),
  );
  return (
    <View style={{ marginBottom: 16 }}>
      <Label mb={4}>{title}</Label>
      <TextInput
        {...props}
        hasUnderline
        accessibilityLabel={title}
        value={String(text ?? '')}
        onChangeText={(typed) => setText(isTrimmed ? trimTyped(typed) : typed)}
        isError={error !== undefined}
        errorText={error}
      />
    </View>
  );
}
