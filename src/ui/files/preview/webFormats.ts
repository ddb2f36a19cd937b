import { isAndroid } from '@/platform/device';

/** The document, video and audio extensions that each system's web view can show. */
const ALLOWED_FORMATS_ANDROID = ['mpeg', 'wav', 'ogg', 'webm', 'gif', 'mp3', '3gp', 'mp4', 'svg'];
const ALLOWED_FORMATS_IOS = [
  'pdf',
  'docx',
  'doc',
  'ics',
  'svg',
  'gif',
  'pptx',
  'ppt',
  'xlsx',
  'xls',
  'xps',
  'mp4',
  '3gp',
  'mov',
  'wav',
  'mp3',
];

export function getAllowedFormats(): string[] {
  return isAndroid ? ALLOWED_FORMATS_ANDROID : ALLOWED_FORMATS_IOS;
}

/** The same for files of the kind "other". */
export function getOtherFormats(): string[] {
  const formats = ['svg', 'xml', 'webp', 'txt', 'html'];
  return isAndroid ? formats : [...formats, 'csv', 'ics'];
}
