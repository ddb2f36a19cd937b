import { getFailureReason } from '@/api/failureTexts';
import { FilestackService, type UnsentFile } from '@/api/FilestackService';
import { i18n } from '@/i18n/i18n';
import { asLabel } from '@/i18n/writing';
import { Alert } from '@/platform/Alert';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { filePicker, type FileSource } from '@/platform/filePicker';
import { withBusy } from '@/stores/withBusy';
import type { FileObject } from '@/utils/FileObject';
import { tell } from '../feedback/tell';
import { tellRefusedPermission } from './tellRefusedPermission';

interface Options {
  source?: FileSource;
  isMultiple?: boolean;
  /** For the report of an error. */
  ids?: Record<string, unknown>;
}

/**
 * Lets the member choose files, and uploads them; offers to send those again that a lost connection has stopped. Resolves to
 * those that were stored, and tells which were not; to an empty list when the member cancels, and to nothing when the picker
 * fails.
 */
export async function pickFiles({ source, isMultiple, ids }: Options = {}): Promise<
  FileObject[] | undefined
> {
  let result = await withBusy(async () => {
    try {
      return await FilestackService.showPicker(source, isMultiple);
    } catch (error) {
      if (tellRefusedPermission(error)) return { stored: [], unsent: [] };
      tell(i18n.t('progress.error-dialog-title'), i18n.t('progress.error-dialog-message'));
      throw error;
    }
  }, ids);
  const stored = result && [...result.stored];
  while (result && result.unsent.length > 0) {
    for (const { error } of result.unsent) void ErrorReportingService.captureException(error, ids);
    const lost = result.unsent.flatMap(({ file, isLost }) => (isLost ? [file] : []));
    if (!(await tellUnsentFiles(result.unsent, lost.length > 0))) {
      lost.forEach(filePicker.discard);
      break;
    }
    result = await withBusy(() => FilestackService.upload(lost), ids);
    stored?.push(...(result?.stored ?? []));
  }
  return stored;
}

/** One line for each reason, with the names of its files. Resolves to whether to send them again. */
function tellUnsentFiles(unsent: UnsentFile[], mayRepeat: boolean): Promise<boolean> {
  const namesByReason = new Map<string, string[]>();
  for (const { file, error } of unsent) {
    const reason = getFailureReason(error);
    namesByReason.set(reason, [...(namesByReason.get(reason) ?? []), file.name]);
  }
  const lines = Array.from(namesByReason, ([reason, names]) => `${asLabel(names.join(', '))} ${reason}`);
  const title = i18n.t('field-types.files-and-images.not-added', { count: unsent.length });
  return new Promise((resolve) => {
    const close = { text: i18n.t('common.ok'), onPress: () => resolve(false) };
    const repeat = { text: i18n.t('progress.error-dialog-try-again'), onPress: () => resolve(true) };
    Alert.alert(title, lines.join('\n'), mayRepeat ? [close, repeat] : [close]);
  });
}
