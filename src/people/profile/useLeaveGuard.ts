import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { endsSession } from '@/navigation/endsSession';
import { isStepBack } from '@/navigation/isStepBack';
import { holdWork } from '@/navigation/unsavedWork';
import { useActionSheet } from '@/platform/useActionSheet';
import { isBeingSaved, whileSaving } from '@/stores/whileSaving';

interface Guard {
  hasChanges: boolean;
  /** Resolves to whether the changes are saved. */
  save: () => Promise<boolean>;
  /** Undoes what the screen has changed in the stores. */
  discard?: () => void;
  /** Whether "Save Changes" also leaves the screen once they are saved. A pressed notification always opens then. */
  leavesAfterSaving?: boolean;
}

/**
 * Asks on every way out of a screen with unsaved changes: the header's arrow, the back key, a swipe or a link. Returns
 * how to leave without a question.
 */
export function useLeaveGuard({ hasChanges, save, discard, leavesAfterSaving = false }: Guard) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showActionSheetWithOptions } = useActionSheet();
  const isLeaving = useRef(false);

  usePreventRemove(hasChanges, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    if (isLeaving.current || endsSession(action)) {
      leave();
      return;
    }
    if (isStepBack(action) && isBeingSaved()) return;
    showActionSheetWithOptions(
      {
        title: t('alert.without-saving-title'),
        message: t('alert.without-saving-description'),
        options: [t('alert.save'), t('alert.without-saving'), t('common.cancel')],
        destructiveButtonIndex: 1,
        cancelButtonIndex: 2,
      },
      async (index) => {
        if (index === 0) {
          const isSaved = await whileSaving(save);
          if (isSaved && (leavesAfterSaving || !isStepBack(action))) leave();
        } else if (index === 1) {
          discard?.();
          leave();
        }
      },
    );
  });
  useEffect(() => (hasChanges ? holdWork() : undefined), [hasChanges]);

  return () => {
    // The member may have left already, while a request was running.
    if (!navigation.isFocused()) return;
    isLeaving.current = true;
    navigation.goBack();
  };
}
