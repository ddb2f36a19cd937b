import { useTranslation } from '@/i18n/useTranslation';
import { useActionSheet } from '@/platform/useActionSheet';

/** Asks for confirmation before discarding changes; offers to save them only if they are valid. */
export function useCloseConfirmationAlert() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();

  return {
    showCloseConfirmationAlert(onCloseConfirm: () => void, onSave?: () => void) {
      const entries = [
        { label: t('alert.without-saving-title'), action: onCloseConfirm },
        ...(onSave ? [{ label: t('alert.save'), action: onSave }] : []),
        { label: t('common.cancel'), action: undefined },
      ];
      showActionSheetWithOptions(
        {
          title: t('alert.close-confirm.title'),
          message: t('alert.close-confirm.description'),
          options: entries.map(({ label }) => label),
          destructiveButtonIndex: 0,
          cancelButtonIndex: entries.length - 1,
        },
        (index) => entries[index ?? -1]?.action?.(),
      );
    },
  };
}
