import { filePicker, type FileSource } from '@/platform/filePicker';
import type { FileObject } from '@/utils/FileObject';
import { FieldService } from './FieldService';

interface PickerResult {
  stored: FileObject[];
  refused: { name: string; error: unknown }[];
}

/** Opens a file picker and uploads the picked files to the file service. */
export class FilestackService {
  /** Both lists are empty when the member cancels the picker. A file that fails leaves the others alone. */
  static async showPicker(source: FileSource = 'files', isMultiple = false): Promise<PickerResult> {
    const files = await filePicker.pickFiles(source, isMultiple);
    const uploads = await Promise.allSettled(
      files.map(({ name, mimeType, size, uri }) => FieldService.uploadMedia(name, mimeType, size, uri)),
    );
    const now = new Date().toISOString();
    const result: PickerResult = { stored: [], refused: [] };
    for (const [index, upload] of uploads.entries()) {
      if (upload.status === 'rejected') {
        result.refused.push({ name: files[index]!.name, error: upload.reason });
        continue;
      }
      for (const { author: _author, security: _security, ...file } of upload.value) {
        result.stored.push({ ...file, created_on: now, updated_on: now });
      }
    }
    return result;
  }
}
