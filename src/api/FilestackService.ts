import { filePicker } from '@/platform/filePicker';
import type { FileObject } from '@/utils/FileObject';
import { FieldService } from './FieldService';

type FileSource = 'files' | 'photos' | 'camera';

/** Picks files and stores them at the file service. */
export class FilestackService {
  /** Resolves to the stored files, and to none when the member leaves the picker. */
  static async showPicker(source: FileSource = 'files'): Promise<FileObject[]> {
    const file =
      source === 'files'
        ? await filePicker.pickDocument()
        : await filePicker.pickPicture(source === 'camera' ? 'camera' : 'library');
    if (!file) return [];
    const stored = await FieldService.uploadMedia(file.name, file.mimeType, file.size, file.uri);
    const now = new Date().toISOString();
    return stored.map(({ author: _author, security: _security, ...rest }) => ({
      ...rest,
      created_on: now,
      updated_on: now,
    }));
  }
}
