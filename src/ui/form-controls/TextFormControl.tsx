/*
 * Binds one text value of the form to an input while editing and shows it as plain text otherwise.
 * useController supplies the value, the handlers and the error of the required rule, which the
 * input displays.
 */
import { useController } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { trimTyped } from '@/utils/typedTexts';
import { TextInput } from '../inputs/TextInput';
import type { FormControlProps } from './FormControlItem';
import { Container, LabelContainer, Text } from './formControlParts';

/**
 * Applies to multiline fields only; a single line has no limit here.
 */
const MULTILINE_LENGTH = 1000;

export function TextFormControl({ item }: FormControlProps) {
  const { name, label, placeholder, defaultValue = '', isEditInformation, params } = item;
  const { t } = useTranslation();
  const { field, fieldState } = useController({
    name,
    defaultValue,
    rules: {
      // True means valid, and a string is the error message. The text goes through trimTyped
      // first, so an entry that leaves nothing counts as missing; a null or undefined value is
      // treated as empty too.
      validate: (text: unknown) =>
        !params?.required ||
        trimTyped(String(text ?? '')) !== '' ||
        t('validation-errors.required-field', { $fieldName: label }),
    },
  });
  const value = field.value as string | undefined;
  // Outside editing, an empty value hides the label as well.
  if (!isEditInformation && !value) return null;

  return (
    <Container>
      <LabelContainer fieldName={label} editField={isEditInformation} smallSize={params?.isSmallLabel} />
      {isEditInformation ? (
        <TextInput
          testID={`${name}-text-form-input`}
          accessibilityLabel={label}
          inputRef={field.ref}
          multiline={params?.multiline}
          maxLength={params?.multiline ? MULTILINE_LENGTH : undefined}
          placeholder={placeholder}
          value={value}
          onChangeText={field.onChange}
          onBlur={field.onBlur}
          isError={fieldState.error !== undefined}
          errorText={fieldState.error?.message}
        />
      ) : (
        <Text testID={`${name}-text-form-text`}>{value}</Text>
      )}
    </Container>
  );
}
