import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput } from '@/ui/inputs/TextInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { PasswordPair } from '../forms/PasswordPair';

const LONGEST_NAME = 30;

interface Props {
  fieldNames: readonly string[];
  isSocialSetup?: boolean;
}

/** The fields of a setup form. Must be rendered inside a form. */
export function SetupAccountBody({ fieldNames, isSocialSetup = false }: Props) {
  return (
    <>
      {fieldNames.map((name) => (
        <SetupField key={name} name={name} />
      ))}
      {isSocialSetup ? null : <PasswordPair />}
    </>
  );
}

function SetupField({ name }: { name: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const title = t(`sign-up.setup-account.${name}`);
  const { field, fieldState } = useController({
    name,
    rules: {
      validate: (text) => text.trim() !== '' || t('validation-errors.required-field', { $fieldName: title }),
    },
  });
  return (
    <View style={styles.field}>
      <ExtraSmallFont style={styles.title}>{title}</ExtraSmallFont>
      <TextInput
        testID={`${name}-input`}
        accessibilityLabel={title}
        inputRef={field.ref}
        placeholder={title}
        value={field.value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        maxLength={LONGEST_NAME}
        disabledLengthContainer
        isError={fieldState.error !== undefined}
        errorText={fieldState.error?.message}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors, text }) => ({
  field: { marginTop: 16 },
  title: { fontFamily: text.family.medium, textTransform: 'uppercase', color: colors.texts.labelGray },
}));
