import { FileType } from './FileType';

/** The text after the last dot in lower case; "other" when there is none after it. */
export function getFileExtension(filename: string): string {
  return filename.split('.').at(-1)?.toLocaleLowerCase() || FileType.Other;
}

/** The text before the first dot, or the whole name when it begins with one. */
export function getFilenameWithoutExtension(filename: string): string {
  return filename.split('.')[0] || filename;
}

// Also the look-alikes of quotation marks and slashes, which some systems read as the real ones.
const UNSAFE_CHARACTERS = /[#?:%\u201D"'`/\\|\uFF0F\uFF3C\u2044\u00F7\u2215\u29F8]/g;

/** The name with every character replaced that cannot stand in a file's path. */
export function sanitizeFileNameWithoutExtension(name: string): string {
  return name.replace(UNSAFE_CHARACTERS, '_');
}
