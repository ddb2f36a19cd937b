import { filePicker, type PickedFile } from '@/platform/filePicker';
import type { FileObject } from '@/utils/FileObject';
import { FieldService } from './FieldService';

type FileSource = 'files' | 'photos' | 'camera';

async function pickFiles(source: FileSource, isMultiple: boolean): Promise<PickedFile[]> {
  if (source === 'files') return filePicker.pickDocuments(isMultiple);
  const picture = await filePicker.pickPicture(source === 'camera' ? 'camera' : 'library');
  return picture ? [picture] : [];
}

/** Opens a file picker and uploads the picked files to the file service. */
export class FilestackService {
  /** Resolves to the uploaded files; to an empty list when the member cancels the picker. */
  static async showPicker(source: FileSource = 'files', isMultiple = false): Promise<FileObject[]> {
    const files = await pickFiles(source, isMultiple);
    if (files.length === 0) return [];
    const uploaded = await Promise.all(
      files.map(({ name, mimeType, size, uri }) =>
        FieldService.uploadMultipleMedia(name, mimeType, size, uri),
      ),
    );
    const stored = await FieldService.fetchMediaBulk(uploaded);
    const now = new Date().toISOString();
    return stored.map(({ author: _author, security: _security, ...rest }) => ({
      ...rest,
      created_on: now,
      updated_on: now,
    }));
  }
}
