import type { Translate } from '@/i18n/i18n';
import { FileType } from './FileType';

/** A text about an image or another file. */
export function getFileText(t: Translate, subject: 'info' | 'remove' | 'delete', fileType: string): string {
  const noun = fileType === FileType.Image ? 'image' : 'file';
  const key = subject === 'info' ? `${noun}-info` : `${subject}-${noun}`;
  return t(`field-types.files-and-images.${key}`);
}
