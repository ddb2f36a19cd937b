import type { FileObject, FileSecurity } from '@/utils/FileObject';
import type { MemberStatuses } from './MemberStatuses';
import type { UserStatus } from './UserStatus';

export interface FullName {
  first_name?: string;
  last_name?: string;
  /** The full name as one string. */
  sys_root?: string;
}

/** A member without a status has none, null or an empty object; read it with `readStatus`. */
export type AvailabilityStatus = { [Key in keyof UserStatus]?: UserStatus[Key] | null };

export interface MemberPhone {
  phone_number?: string | null;
  /** A key of `PhoneTypes`. */
  phone_type?: number | string | null;
}

interface DateValue {
  date?: string | null;
  include_time?: boolean;
}

/** Shared by the signed-in user's profile and the members of the workspace. */
interface Profile {
  id: string;
  slug?: string;
  title?: string;
  firstName?: string;
  lastName?: string;
  job_title?: string;
  companyName?: string;
  department?: string;
  aboutMe?: string;
  /** The API sends lists; here they are joined with commas. */
  certifications?: string;
  skills?: string;
  hobbies?: string;
  language?: string;
  locale?: string;
  fileSecurity?: FileSecurity;
  coverTemplate?: string | number | null;
  coverImage?: string | null;
  phone?: MemberPhone[];
  deleted_date?: DateValue | null;
  availabilityStatus?: AvailabilityStatus | null;
  timezone?: string;
  teams?: string[];
  default_account?: string | null;
  role?: number | string;
  type?: number | string;
  locationCountry?: string;
  locationState?: string;
  locationCity?: string;
  postalCode?: string;
  address?: string;
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** The signed-in user's own profile. */
export interface UserData extends Profile {
  email?: string;
  fullName?: FullName;
  linkedin?: string;
  twitter?: string;
  facebook?: string;
  instagram?: string;
  workAnniversary?: string | DateValue | null;
  dob?: string | DateValue | null;
  profileImage?: FileObject | null;
  biography?: FileObject | null;
  status?: { value?: string };
}

/** A member of the workspace. Immutable: replace it instead of changing it. */
export interface MemberModel extends Profile {
  /** The first is the member's e-mail address. */
  email?: string[];
  fullName?: FullName;
  linkedin?: string[] | string;
  twitter?: string[] | string;
  facebook?: string[] | string;
  instagram?: string[] | string;
  workAnniversary?: DateValue | null;
  dob?: DateValue | null;
  profileImage?: FileObject[];
  biography?: FileObject[];
  status?: { value?: MemberStatuses };
}
