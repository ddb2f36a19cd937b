import { filePicker, type FileSource, type PickedFile } from '@/platform/filePicker';
import type { FileObject } from '@/utils/FileObject';
import { FieldService, UploadError } from './FieldService';
import { isAnswerLost } from './recoveries';

export interface UnsentFile {
  file: PickedFile;
  error: unknown;
  /** The connection was lost, or the service failed: it can be sent again. Otherwise the platform does not want it. */
  isLost: boolean;
}

interface PickerResult {
  stored: FileObject[];
  unsent: UnsentFile[];
}

/** Opens a file picker and uploads the picked files to the file service. */
export class FilestackService {
  /** Both lists are empty when the member cancels the picker. */
  static async showPicker(source: FileSource = 'files', isMultiple = false): Promise<PickerResult> {
    return FilestackService.upload(await filePicker.pickFiles(source, isMultiple));
  }

  /** A file that fails leaves the others alone. What may be sent again is kept until it is discarded. */
  static async upload(files: readonly PickedFile[]): Promise<PickerResult> {
    const result: PickerResult = { stored: [], unsent: [] };
    const uploads = await Promise.allSettled(
      files.map(({ name, mimeType, size, uri }) => FieldService.uploadMedia(name, mimeType, size, uri)),
    );
    const now = new Date().toISOString();
    for (const [index, upload] of uploads.entries()) {
      const file = files[index]!;
      if (upload.status === 'rejected') {
        const error: unknown = upload.reason;
        const isLost = isAnswerLost(error) && !(error instanceof UploadError && error.isRefusal);
        result.unsent.push({ file, error, isLost });
        if (isLost) continue;
      } else {
        for (const { author: _author, security: _security, ...stored } of upload.value) {
          result.stored.push({ ...stored, created_on: now, updated_on: now });
        }
      }
      filePicker.discard(file);
    }
    return result;
  }
}
