/**
 * Maps MIME types to coarse kinds; the first matching pattern wins, so an image type never reaches
 * the patterns below it.
 */
const kinds: [kind: string, pattern: RegExp][] = [
  ['image', /^image\//],
  ['video', /^video\//],
  ['music', /^audio\//],
  ['pdf', /pdf/],
  ['spreadsheet', /spreadsheet|excel/],
  ['powerpoint', /presentation|powerpoint/],
  ['word', /msword|wordprocessing/],
  ['archive', /zip|tar|compressed/],
];

/** The platform's file type for a MIME type. */
export function kindOf(mimetype: string): string {
  // A type that matches no pattern, such as text/plain, becomes 'other'.
  return kinds.find(([, pattern]) => pattern.test(mimetype))?.[0] ?? 'other';
}
