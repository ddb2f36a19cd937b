/** Where files can come from. */
export const ServiceTitles = {
  Filestack: 'Filestack',
  Instagram: 'Instagram',
  Facebook: 'Facebook',
  GoogleDrive: 'Google Drive',
  Dropbox: 'Dropbox',
} as const;
/**
 * The union of the titles, not the keys: "Google Drive" rather than "GoogleDrive".
 */
export type ServiceTitles = (typeof ServiceTitles)[keyof typeof ServiceTitles];
