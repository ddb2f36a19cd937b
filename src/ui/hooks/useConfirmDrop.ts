import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';

let isAsking = false;
let closeQuestion: ReturnType<typeof Alert.alert>;

/**
 * Whether the member is being asked. The question takes the focus, and an input that saves when it is left must not save
 * then what may be dropped.
 */
export const isAskingToDrop = (): boolean => isAsking;

/** Asks for confirmation before a press outside, the back button or a link discards unsaved changes. */
export function useConfirmDrop() {
  const { t } = useTranslation();
  return (drop: () => void) => {
    const answer = (act?: () => void) => () => {
      isAsking = false;
      act?.();
    };
    isAsking = true;
    // A browser's back button can be pressed again behind the question.
    closeQuestion?.();
    closeQuestion = Alert.alert(t('alert.close-confirm.title'), t('alert.close-confirm.description'), [
      { text: t('common.cancel'), style: 'cancel', onPress: answer() },
      { text: t('alert.without-saving-title'), style: 'destructive', onPress: answer(drop) },
    ]);
  };
}
