import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member, User } from '../data/types.ts';
import { fileSecurity } from '../files/fileSecurity.ts';
import { memberOf } from '../members/memberOf.ts';

export const emptyProfile = {
  job_title: '',
  linkedin: '',
  twitter: '',
  facebook: '',
  instagram: '',
  company_name: '',
  department: '',
  about_me: '',
  biography: '',
  dob: null,
  work_anniversary: null,
  skills: [],
  hobbies: [],
  certifications: [],
  location_country: '',
  location_state: '',
  location_city: '',
  location_zip: '',
  location_address: '',
  location_address2: '',
  location_latitude: null,
  location_longitude: null,
  location_point: null,
  profile_image: null,
  cover_image: null,
  cover_template: null,
  availability_status: {},
};

/** The signed-in user in the format of the API. */
export function presentUser(data: PlatformData, user: User, account?: Account) {
  const { password_hash, requires_code, is_registered: _, number, profile, ...rest } = user;
  const member = account && (memberOf(data, account, user) as Member | undefined);
  return {
    ...emptyProfile,
    ...profile,
    ...rest,
    number,
    full_name: `${user.first_name} ${user.last_name}`.trim(),
    title: profile.job_title ?? '',
    phone: user.phones,
    has_password: password_hash !== undefined,
    has_two_factor: requires_code,
    file_security: fileSecurity(),
    ...(member && {
      teams: member.teams,
      role: member.role,
      type: member.type,
      status: member.status,
      office_location: member.office_location,
      deleted_date: member.deleted_date,
      availability_status: member.availability_status ?? {},
    }),
  };
}
