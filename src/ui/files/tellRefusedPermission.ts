import { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';
import { PickerErrorCode } from '@/platform/filePicker.types';
import { openAppSettings } from '@/platform/openAppSettings';

const permissionCodes: unknown[] = Object.values(PickerErrorCode);

/** Returns false when the error has another reason than the member's refusal to share the camera or the photos. */
export function tellRefusedPermission(error: unknown): boolean {
  if (!permissionCodes.includes((error as { code?: unknown }).code)) return false;
  Alert.alert(i18n.t('common.file-permission-title'), i18n.t('common.file-permission-description'), [
    { text: i18n.t('common.file-permission-cancel'), style: 'cancel' },
    { text: i18n.t('common.file-permission-open-settings'), onPress: () => void openAppSettings() },
  ]);
  return true;
}
