import { isAndroid } from '@/platform/device';

/** The extensions of documents, videos and sounds that the web view of each system can show. */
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

/** The same for files of no special kind. */
export function getOtherFormats(): string[] {
  const formats = ['svg', 'xml', 'webp', 'txt', 'html'];
  return isAndroid ? formats : [...formats, 'csv', 'ics'];
}
