import { isAxiosError } from 'axios';
import { FilestackService } from '@/api/FilestackService';
import { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';
import { withBusy } from '@/stores/withBusy';
import type { FileObject } from '@/utils/FileObject';

/**
 * Lets the member choose files, and uploads them. Resolves to an empty list when they cancel, and to nothing after an
 * error, which they have been told. `ids` are for its report.
 */
export function pickFiles({
  isMultiple = false,
  ids,
}: { isMultiple?: boolean; ids?: Record<string, unknown> } = {}): Promise<FileObject[] | undefined> {
  return withBusy(async () => {
    try {
      return await FilestackService.showPicker('files', isMultiple);
    } catch (error) {
      // For failed requests to the platform, the client has already shown an alert; the file service has another client.
      if (!isAxiosError(error)) {
        Alert.alert(i18n.t('progress.error-dialog-title'), i18n.t('progress.error-dialog-message'), [
          { text: i18n.t('common.ok') },
        ]);
      }
      throw error;
    }
  }, ids);
}
