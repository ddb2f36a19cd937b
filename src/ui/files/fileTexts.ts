import type { Translate } from '@/i18n/i18n';
import { FileType } from './FileType';

const texts = 'field-types.files-and-images';

/** "Image" or "File". */
export function getFileNoun(t: Translate, fileType: string): string {
  return t(`${texts}.${fileType === FileType.Image ? 'image' : 'file'}`);
}

/** "Image Info". */
export function getInfoTitle(t: Translate, fileType: string): string {
  return `${getFileNoun(t, fileType)} ${t(`${texts}.info`)}`;
}

/** "Remove Image". */
export function getRemoveTitle(t: Translate, fileType: string): string {
  return `${t(`${texts}.remove`)} ${getFileNoun(t, fileType)}`;
}
