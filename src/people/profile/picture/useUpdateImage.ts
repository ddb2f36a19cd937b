/*
 * Offers a menu for an existing picture and returns the function that opens it, or undefined if
 * there is no picture.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { useActionSheet } from '@/platform/useActionSheet';
import { withBusy } from '@/stores/withBusy';
import type { FileObject } from '@/utils/FileObject';
import { saveProfileImage } from './saveProfileImage';

/** What can be done with the member's picture: look at it, change it or delete it. */
export function useUpdateImage(image: FileObject | null | undefined, onAddImagePress: () => void) {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  // Must stay below the hooks, which have to run in the same order whether or not there is an
  // image.
  if (!image) return undefined;

  // The order must match the options below, as the index chosen there selects the action. Cancel
  // is 3, which has no action.
  const actions = [
    () => navigate(ModalScreens.modalAvatarView, { file: image }),
    onAddImagePress,
    () => void withBusy(() => saveProfileImage(null)),
  ];
  return () =>
    showActionSheetWithOptions(
      {
        title: t('public-user-profile.update-image.title'),
        options: ['open-photo', 'change-photo', 'delete-photo', 'cancel'].map((name) =>
          t(`public-user-profile.update-image.${name}`),
        ),
        destructiveButtonIndex: 2,
        cancelButtonIndex: actions.length,
      },
      (index) => actions[index ?? -1]?.(),
    );
}
