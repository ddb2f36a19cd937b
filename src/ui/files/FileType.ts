/** The kinds of stored files. */
export const FileType = {
  Pdf: 'pdf',
  Word: 'word',
  Archive: 'archive',
  Other: 'other',
  Video: 'video',
  Music: 'music',
  Powerpoint: 'powerpoint',
  Spreadsheet: 'spreadsheet',
  Image: 'image',
} as const;
export type FileType = (typeof FileType)[keyof typeof FileType];

/** Extensions within the kind "other" that have their own icon. */
export const OtherFileType = {
  Tiff: 'tiff',
  Csv: 'csv',
  Psd: 'psd',
  Ai: 'ai',
  Eps: 'eps',
  Ics: 'ics',
  Sketch: 'sketch',
  Svg: 'svg',
  Xml: 'xml',
  WebP: 'webp',
  VCard: 'vcf',
  Txt: 'txt',
  Html: 'html',
  Cad: 'dwg',
  Xps: 'xps',
} as const;
export type OtherFileType = (typeof OtherFileType)[keyof typeof OtherFileType];
