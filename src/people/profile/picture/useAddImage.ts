/*
 * Leads from the action sheet to the member's new picture in two stages. Choosing an entry sets
 * `pickedPicture`, for which the caller shows the cropping; `savePicture` then uploads, registers
 * and sets the picture. Failures while picking are told here, whereas those of `savePicture` reach
 * its caller.
 */
import { useState } from 'react';
import { UserProfileService } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { Alert } from '@/platform/Alert';
import { filePicker, type PickedPicture } from '@/platform/filePicker';
import { useActionSheet } from '@/platform/useActionSheet';
import { tellRefusedPermission } from '@/ui/files/tellRefusedPermission';
import { type CropArea, generateTransformOptions } from './cropArea';
import { saveProfileImage } from './saveProfileImage';

/** The services to import from are not offered yet: their entries are disabled. */
const importEntries = ['dropbox-import', 'google-import', 'facebook-import', 'instagram-import'];
/**
 * These names serve both as endings of translation keys and as the cases in the handler below, so
 * they must change together.
 */
const pickEntries = ['make-photo', 'library-image'];

/** Takes or chooses a picture, which is cropped and then becomes the member's. */
export function useAddImage() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  const [pickedPicture, setPickedPicture] = useState<PickedPicture>();

  const pickSinglePicture = async (source: 'camera' | 'library') => {
    try {
      setPickedPicture(await filePicker.pickPicture(source));
    } catch (error) {
      // If this has told the member about a refused permission, a second alert would be too much.
      if (tellRefusedPermission(error)) return;
      const cancel = { text: t('common.file-permission-cancel'), style: 'cancel' } as const;
      Alert.alert(t('common.error'), (error as Error).message, [cancel]);
    }
  };

  return {
    pickedPicture,
    dropPickedPicture: () => setPickedPicture(undefined),
    onAddImagePress() {
      // The disabled entries must come first, because their indices in `importEntries`, 0 to 3,
      // are used as positions in the sheet.
      const entries = [...importEntries, ...pickEntries];
      showActionSheetWithOptions(
        {
          title: t('public-user-profile.add-image.add-image-title'),
          options: [...entries.map((name) => t(`public-user-profile.add-image.${name}`)), t('common.cancel')],
          disabledButtonIndices: importEntries.map((_, index) => index),
          cancelButtonIndex: entries.length,
        },
        async (index) => {
          // Cancel has index 6, after the six entries, and a missing index becomes -1: both find
          // no entry, so nothing happens.
          const entry = entries[index ?? -1];
          if (entry === 'make-photo') await pickSinglePicture('camera');
          else if (entry === 'library-image') await pickSinglePicture('library');
        },
      );
    },
    /** The whole picture is stored, with the crop as data. */
    async savePicture({ mimeType, base64 }: PickedPicture, area: CropArea) {
      const options = generateTransformOptions(area);
      const file = await UserProfileService.fileStackImageUpload(mimeType, base64, options);
      const [stored] = await UserProfileService.bulkCreate(file);
      // Falls back to the uploaded file if `bulkCreate` returns an empty list.
      await saveProfileImage(stored ?? file);
    },
  };
}
