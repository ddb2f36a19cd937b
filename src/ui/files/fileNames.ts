import { FileType } from './FileType';

/** The text after the last dot, in lower case: "readme" for a file README. "other" when the name ends with a dot. */
export function getFileExtension(filename: string): string {
  return filename.split('.').at(-1)?.toLowerCase() || FileType.Other;
}

/** The text before the first dot, or the whole name when it begins with one. */
export function getFilenameWithoutExtension(filename: string): string {
  return filename.split('.')[0] || filename;
}

// Includes Unicode look-alikes of quotes and slashes, which some systems treat as the ASCII characters.
const UNSAFE_CHARACTERS = /[#?:%\u201D"'`/\\|\uFF0F\uFF3C\u2044\u00F7\u2215\u29F8]/g;

/** Replaces every character that is not safe in a file path. */
export function sanitizeFileNameWithoutExtension(name: string): string {
  return name.replace(UNSAFE_CHARACTERS, '_');
}
