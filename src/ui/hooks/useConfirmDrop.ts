import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';

/** Asks for confirmation before a press outside, the back button or a link discards unsaved changes. */
export function useConfirmDrop() {
  const { t } = useTranslation();
  return (drop: () => void) =>
    Alert.alert(t('alert.close-confirm.title'), t('alert.close-confirm.description'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('alert.without-saving-title'), style: 'destructive', onPress: drop },
    ]);
}
