import { useRoute } from '@react-navigation/native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '@/ui/buttons/AppButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { MessagePage } from '../forms/MessagePage';
import type { SuccessResetParams } from './passwordParams';

export function SuccessReset() {
  const { t } = useTranslation();
  const { description, buttonLabel, onDone } = useRoute().params as SuccessResetParams;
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
