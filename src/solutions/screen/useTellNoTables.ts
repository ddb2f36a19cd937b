import { useTranslation } from '@/i18n/useTranslation';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { Alert } from '@/platform/Alert';

/** Says that the open solution has no table to show; the member can only leave it. */
export function useTellNoTables() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  return () =>
    Alert.alert(t('common.error'), t('solutions.edit.no-tables'), [
      { text: t('solutions.edit.exit-solution'), onPress: () => navigation.goBack() },
    ]);
}
