/*
 * Edits the default of single-line and multi-line text fields. `useTextDefault` gives both editors
 * the text, its setter, the error and the maximum length, so they differ in what they draw. The
 * first leaves the error to `TextInput`; the second assembles its own framed input and hands the
 * error to `DefaultEditor`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { TextInput } from '@/ui/inputs/TextInput';
import { growsWithText } from '@/ui/inputs/TextInput.styles';
import { DefaultEditor } from './DefaultEditor';
import { useTextDefault } from './useTextDefault';

export const TextFieldDefaults = observer(function TextFieldDefaults() {
  const { t } = useTranslation();
  const [text, setText, error, maxLength] = useTextDefault();
  const label = t('field-types.text.defaults.label');
  return (
    <DefaultEditor label={label}>
      <TextInput
        accessibilityLabel={label}
        value={text}
        onChangeText={setText}
        maxLength={maxLength}
        placeholder={t('field-types.text.defaults.placeholder')}
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
});

/**
 * The input grows with its text: scrolling is off and the height is automatic, with 40 as the
 * least.
 */
export const TextAreaFieldDefaults = observer(function TextAreaFieldDefaults() {
  const { t } = useTranslation();
  const [text, setText, error, maxLength] = useTextDefault();
  // The frame is a separate component around the input, so focus is tracked here. Without both
  // handlers the frame would not follow it.
  const [isFocused, setIsFocused] = useState(false);
  const label = t('field-types.textArea.defaults.label');
  return (
    <DefaultEditor label={label} error={error}>
      <FocusFrame isFocused={isFocused}>
        <FramedInput
          testID="text-input"
          accessibilityLabel={label}
          multiline
          scrollEnabled={false}
          value={text}
          onChangeText={setText}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          maxLength={maxLength}
          placeholder={t('field-types.textArea.defaults.placeholder')}
          style={[{ height: 'auto', minHeight: 40, paddingVertical: 10 }, growsWithText]}
        />
      </FocusFrame>
    </DefaultEditor>
  );
});
