/*
 * Shows the confirmation page after a password change. Its texts and button action come from the
 * route's parameters, so the screen that opens it decides where the member goes next.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { AppButton } from '@/ui/buttons/AppButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { MessagePage } from '../forms/MessagePage';

export function SuccessReset() {
  const { t } = useTranslation();
  const { description, buttonLabel, onDone } = useParams('successReset');
  // Back runs the same onDone as the button.
  useBackPress(onDone);

  return (
    <MessagePage
      sign="check"
      title={t('user-password.success-reset.title')}
      description={description ? t('user-password.success-reset.description') : undefined}
    >
      <AppButton title={buttonLabel} onPress={onDone} />
    </MessagePage>
  );
}
