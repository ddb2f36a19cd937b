import { getFailureReason } from '@/api/failureTexts';
import { FilestackService } from '@/api/FilestackService';
import { i18n } from '@/i18n/i18n';
import { asLabel } from '@/i18n/writing';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { FileSource } from '@/platform/filePicker';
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
 * Lets the member choose files, and uploads them. Resolves to those that were stored, and tells which were not; to an
 * empty list when the member cancels, and to nothing when the picker fails.
 */
export function pickFiles({ source, isMultiple, ids }: Options = {}): Promise<FileObject[] | undefined> {
  return withBusy(async () => {
    try {
      const { stored, refused } = await FilestackService.showPicker(source, isMultiple);
      for (const { error } of refused) void ErrorReportingService.captureException(error, ids);
      if (refused.length > 0) tellRefusedFiles(refused);
      return stored;
    } catch (error) {
      if (tellRefusedPermission(error)) return [];
      tell(i18n.t('progress.error-dialog-title'), i18n.t('progress.error-dialog-message'));
      throw error;
    }
  }, ids);
}

/** One line for each reason, with the names of its files. */
function tellRefusedFiles(refused: { name: string; error: unknown }[]) {
  const namesByReason = new Map<string, string[]>();
  for (const { name, error } of refused) {
    const reason = getFailureReason(error);
    namesByReason.set(reason, [...(namesByReason.get(reason) ?? []), name]);
  }
  const lines = Array.from(namesByReason, ([reason, names]) => `${asLabel(names.join(', '))} ${reason}`);
  const title = i18n.t('field-types.files-and-images.not-added', { count: refused.length });
  tell(title, lines.join('\n'));
}
