import type { MemberModel, UserData } from '@/model/people/MemberModel';

/** A user or member as the API returns it. */
export type WireProfile = { id: string } & Record<string, unknown>;

const WIRE_KEYS = {
  id: 'id',
  slug: 'slug',
  title: 'title',
  email: 'email',
  fullName: 'full_name',
  firstName: 'first_name',
  lastName: 'last_name',
  job_title: 'job_title',
  linkedin: 'linkedin',
  twitter: 'twitter',
  facebook: 'facebook',
  instagram: 'instagram',
  companyName: 'company_name',
  department: 'department',
  aboutMe: 'about_me',
  workAnniversary: 'work_anniversary',
  dob: 'dob',
  language: 'language',
  locale: 'locale',
  fileSecurity: 'file_security',
  profileImage: 'profile_image',
  coverTemplate: 'cover_template',
  coverImage: 'cover_image',
  phone: 'phone',
  deleted_date: 'deleted_date',
  availabilityStatus: 'availability_status',
  timezone: 'timezone',
  biography: 'biography',
  teams: 'teams',
  status: 'status',
  default_account: 'default_account',
  role: 'role',
  type: 'type',
} as const satisfies Partial<Record<keyof UserData, string>>;

const ADDRESS_KEYS = {
  locationCountry: 'location_country',
  locationState: 'location_state',
  locationCity: 'location_city',
  postalCode: 'location_zip',
  address: 'location_address',
  latitude: 'location_latitude',
  longitude: 'location_longitude',
} as const satisfies Partial<Record<keyof UserData, string>>;

type Address = Pick<UserData, keyof typeof ADDRESS_KEYS>;

/** Creates a function that copies values to other keys. */
function renaming(keys: Record<string, string>) {
  const pairs = Object.entries(keys);
  return (source: Record<string, unknown>) => {
    const renamed: Record<string, unknown> = {};
    for (const [key, wireKey] of pairs) renamed[key] = source[wireKey];
    return renamed;
  };
}

const renameValues = renaming(WIRE_KEYS);
const renameAddress = renaming(ADDRESS_KEYS);

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : value ? [value] : []);
const joined = (list: unknown) => asList(list).join(',');

/** The address of the user's profile, or of the member's office. */
export function getAddressFromUserData(source: WireProfile, fromOfficeLocation = false): Address {
  const address = fromOfficeLocation ? source.office_location : source;
  return renameAddress((address ?? {}) as Record<string, unknown>) as Address;
}

/** A user has one of these, a member a list. The platform may send either form for both. */
const entryKeys = ['email', 'profileImage', 'biography'] as const;

function withEntries(profile: Record<string, unknown>, read: (entry: unknown) => unknown) {
  const known = entryKeys.filter((key) => profile[key] != null);
  return { ...profile, ...Object.fromEntries(known.map((key) => [key, read(profile[key])])) };
}

function readProfile(source: WireProfile, fromOfficeLocation: boolean): Record<string, unknown> {
  return {
    ...renameValues(source),
    certifications: joined(source.certifications),
    skills: joined(source.skills),
    hobbies: joined(source.hobbies),
    ...getAddressFromUserData(source, fromOfficeLocation),
  };
}

/** Converts a user of the API to the app's model. */
export function sanitizeUserData(source: WireProfile, fromOfficeLocation = false): UserData {
  const readEntry = (entry: unknown) => (Array.isArray(entry) ? entry[0] : entry);
  return withEntries(readProfile(source, fromOfficeLocation), readEntry) as unknown as UserData;
}

/** Converts a member of the workspace to the app's model. */
export function sanitizeMember(source: WireProfile, fromOfficeLocation = false): MemberModel {
  return withEntries(readProfile(source, fromOfficeLocation), asList) as unknown as MemberModel;
}
