/** The fields of a member's personal information. */
export const PersonalInfoField = {
  first_name: 'first_name',
  last_name: 'last_name',
  company_name: 'company_name',
  title: 'title',
  department: 'department',
  phones: 'phones',
  location_address: 'location_address',
  location_address2: 'location_address2',
  location_city: 'location_city',
  location_state: 'location_state',
  location_zip: 'location_zip',
  location_country: 'location_country',
  location_point: 'location_point',
  dob: 'dob',
  work_anniversary: 'work_anniversary',
  about_me: 'about_me',
  hobbies: 'hobbies',
  skills: 'skills',
  certifications: 'certifications',
  biography: 'biography',
  facebook: 'facebook',
  twitter: 'twitter',
  linkedin: 'linkedin',
  instagram: 'instagram',
} as const;

/**
 * Keys and values are identical here, but they are not the property names of `MemberModel`:
 * `about_me` is `aboutMe` there, and `first_name` is nested in `fullName`. Map a field to its
 * property instead of indexing a member with it.
 */
export type PersonalInfoField = (typeof PersonalInfoField)[keyof typeof PersonalInfoField];
