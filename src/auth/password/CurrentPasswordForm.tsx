/*
 * Renders the upper part of the change-password form. For the create type that is a line of
 * instructions; otherwise it is a required field, registered in the surrounding form as
 * PasswordField.oldPassword, and a link that calls onForgot.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { FormControls } from '@/ui/form-controls/FormControls';
import { FormFieldType } from '@/ui/form-controls/FormFieldType';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { PasswordField } from '../forms/PasswordField';
import { EditPasswordType } from './passwordParams';

interface Props {
  type: EditPasswordType;
  onForgot: () => void;
}

/** The current password; members without one only see instructions. */
export function CurrentPasswordForm({ type, onForgot }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // No oldPassword field is mounted in this case, so the form's validity does not depend on one,
  // and ChangePassword finds no value for it.
  if (type === EditPasswordType.create) {
    return (
      <MediumFont testID="crete-password-title" style={styles.title}>
        {t('user-password.header.update-title')}
      </MediumFont>
    );
  }
  // The field needs the FormProvider that ChangePassword puts around it. The hitSlop lets touches
  // up to 20 points outside the small link count as well.
  return (
    <>
      <FormControls
        item={{
          name: PasswordField.oldPassword,
          type: FormFieldType.passwordfield,
          label: t('user-password.form.current-password'),
          placeholder: t('user-password.form.you-current-password'),
          isEditInformation: true,
          params: { required: true, isSmallLabel: true },
        }}
      />
      <Touchable testID="forgot-link" hitSlop={20} onPress={onForgot} style={styles.link}>
        <SmallFont style={styles.linkText}>{t('user-password.header.forgot-link')}</SmallFont>
      </Touchable>
    </>
  );
}

const useStyles = makeStyles(({ colors, accents }) => ({
  title: { marginTop: 24, color: colors.texts.inputText },
  link: { alignSelf: 'flex-start', marginTop: 12 },
  linkText: { color: accents.link },
}));
