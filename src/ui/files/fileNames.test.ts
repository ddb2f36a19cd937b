/*
 * Checks how names with several, leading, trailing or no dots are split, and how path characters
 * are replaced.
 */
import { expect, test } from 'vitest';
import { getFileExtension, getFilenameWithoutExtension, sanitizeFileNameWithoutExtension } from './fileNames';

test.each([
  ['Photo.JPG', 'jpg', 'Photo'],
  ['report.final.pdf', 'pdf', 'report'],
  ['README', 'readme', 'README'],
  ['.env', 'env', '.env'],
  ['draft.', 'other', 'draft'],
  ['', 'other', ''],
])('%s', (filename, extension, name) => {
  expect(getFileExtension(filename)).toBe(extension);
  expect(getFilenameWithoutExtension(filename)).toBe(name);
});

test('a name cannot lead to another folder', () => {
  // The two dots stay; only the separators and the question mark become underscores.
  expect(sanitizeFileNameWithoutExtension('../a\\b⁄c?d')).toBe('.._a_b_c_d');
});
