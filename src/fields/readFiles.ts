/*
 * Turns the raw value of a file field into file objects whose type and metadata are filled in even
 * where the stored ones are missing.
 */
import type { FileObject } from '@/utils/FileObject';
import { memberOf, objectsIn, textMember } from './readValue';

/** The files in the value of a file field; leaves out anything else. */
export function readFiles(value: unknown): FileObject[] {
  return objectsIn(value)
    .filter(({ handle }) => typeof handle === 'string')
    .map((file) => {
      const metadata = memberOf(file, 'metadata');
      // The spreads come first, so that the members after them replace the raw ones. A size that
      // is missing or no number becomes 0.
      return {
        ...(file as unknown as FileObject),
        file_type: textMember(file, 'file_type'),
        metadata: {
          ...(metadata as FileObject['metadata']),
          filename: textMember(metadata, 'filename'),
          mimetype: textMember(metadata, 'mimetype'),
          size: Number(textMember(metadata, 'size')) || 0,
        },
      };
    });
}
