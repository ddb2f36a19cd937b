import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';

/** Asks before a stray press, a back key or a link drops what a member has written. */
export function useConfirmDrop() {
  const { t } = useTranslation();
  return (drop: () => void) =>
    Alert.alert(t('alert.close-confirm.title'), t('alert.close-confirm.description'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('alert.without-saving-title'), style: 'destructive', onPress: drop },
    ]);
}
