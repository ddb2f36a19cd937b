import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { LabelContainer } from '@/ui/form-controls/formControlParts';
import { TextInput, type TextInputProps } from '@/ui/inputs/TextInput';
import { trimTyped } from '@/utils/typedTexts';
import { PasswordPair } from '../forms/PasswordPair';

const LONGEST_NAME = 30;

interface Props {
  fieldNames: readonly string[];
  isSocialSetup?: boolean;
  /** Called when Enter is pressed in the last field. */
  onSubmit: () => void;
}

/** The fields of a setup form. Must be rendered inside a form. */
export function SetupAccountBody({ fieldNames, isSocialSetup = false, onSubmit }: Props) {
  return (
    <>
      {fieldNames.map((name) => (
        <SetupField
          key={name}
          name={name}
          onSubmitEditing={isSocialSetup && name === fieldNames.at(-1) ? onSubmit : undefined}
        />
      ))}
      {isSocialSetup ? null : <PasswordPair onSubmit={onSubmit} />}
    </>
  );
}

type SetupFieldProps = { name: string } & Pick<TextInputProps, 'onSubmitEditing'>;

function SetupField({ name, onSubmitEditing }: SetupFieldProps) {
  const { t } = useTranslation();
  const title = t(`sign-up.setup-account.${name}`);
  const { field, fieldState } = useController({
    name,
    rules: {
      validate: (text) =>
        trimTyped(text) !== '' || t('validation-errors.required-field', { $fieldName: title }),
    },
  });
  return (
    <View>
      <LabelContainer fieldName={title} editField smallSize />
      <TextInput
        testID={`${name}-input`}
        accessibilityLabel={title}
        inputRef={field.ref}
        placeholder={title}
        value={field.value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        onSubmitEditing={onSubmitEditing}
        maxLength={LONGEST_NAME}
        disabledLengthContainer
        isError={fieldState.error !== undefined}
        errorText={fieldState.error?.message}
      />
    </View>
  );
}
