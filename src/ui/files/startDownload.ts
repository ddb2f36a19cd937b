import { i18n } from '@/i18n/i18n';
import { asLabel } from '@/i18n/writing';
import { download } from '@/platform/download';
import { getStores } from '@/stores/getStores';
import { getFilePath } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { tell } from '../feedback/tell';
import {
  getFileExtension,
  getFilenameWithoutExtension,
  sanitizeFileNameWithoutExtension as sanitize,
} from './fileNames';

/** The handle of the file last saved under each name since the app started. */
const savedHandles = new Map<string, string>();

/** A file name that overwrites nothing but an older copy of the same file. */
export async function findFreeName(
  { handle, metadata }: Pick<FileObject, 'handle' | 'metadata'>,
  exists: (name: string) => Promise<boolean> = download.exists,
): Promise<string> {
  const base = sanitize(getFilenameWithoutExtension(metadata.filename));
  const extension = sanitize(getFileExtension(metadata.filename));
  for (let count = 0; ; count++) {
    const name = `${base}${count > 0 ? ` (${count})` : ''}.${extension}`;
    const savedHandle = savedHandles.get(name);
    if (savedHandle === handle || (savedHandle === undefined && !(await exists(name)))) {
      savedHandles.set(name, handle);
      return name;
    }
  }
}

/** Downloads the original file, and tells when that fails; `downloadManager` holds the progress. */
export async function startDownload(file: FileObject): Promise<void> {
  const { downloadManager, memberStore } = getStores();
  const { policy = '', signature = '' } = memberStore.user?.fileSecurity ?? {};
  const name = await findFreeName(file);
  const prepared = download.prepare({
    name,
    mimeType: file.metadata.mimetype,
    description: i18n.t('common.download-description'),
  });
  const address = getFilePath({ handle: file.handle, policy, signature });
  if (await downloadManager.addRequest(file, prepared, address)) return;
  tell(
    i18n.t('field-types.files-and-images.not-downloaded'),
    `${asLabel(file.metadata.filename)} ${i18n.t('progress.error-dialog-message')}`,
  );
}
