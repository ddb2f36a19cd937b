/*
 * Keeps one user profile in a database table, converted on saving from the API's user data to the
 * shape that readers of the cache expect. Reading returns the row as it was stored, so the
 * conversion happens only in save.
 */
import type { UserData } from '@/model/people/MemberModel';
import { database } from '@/platform/database/database';

const TABLE = 'userProfile';

/**
 * This list drives both the UserProfile type and the copying in toUserProfile, so a key added here
 * is typed and cached at once. The satisfies clause rejects a name that UserData does not have.
 */
const PLAIN_KEYS = [
  'email',
  'firstName',
  'lastName',
  'title',
  'linkedin',
  'twitter',
  'facebook',
  'instagram',
  'companyName',
  'department',
  'aboutMe',
  'workAnniversary',
  'dob',
  'address',
  'locationCity',
  'locationState',
  'postalCode',
  'locationCountry',
  'locale',
  'language',
  'profileImage',
  'timezone',
] as const satisfies (keyof UserData)[];

/** The signed-in user's profile as cached on the device. */
export interface UserProfile extends Pick<UserData, (typeof PLAIN_KEYS)[number]> {
  certifications: string[];
  skills: string[];
  hobbies: string[];
  coverTemplate: string;
}

/**
 * The comma-separated texts become lists: 'design,sql' gives two entries. A missing or empty text
 * gives one empty string, so these lists never have length 0.
 */
function toUserProfile(user: UserData): UserProfile {
  return {
    ...(Object.fromEntries(PLAIN_KEYS.map((key) => [key, user[key]])) as Pick<
      UserData,
      (typeof PLAIN_KEYS)[number]
    >),
    certifications: (user.certifications ?? '').split(','),
    skills: (user.skills ?? '').split(','),
    hobbies: (user.hobbies ?? '').split(','),
    // Without a cover this is the string "null", which callers compare with.
    coverTemplate: String(user.coverTemplate ?? null),
  };
}

export const UserProfileProviderImplementation = {
  async get(): Promise<UserProfile | undefined> {
    // Before the first save, and after the database is emptied, there is no row and the result is
    // undefined.
    return (await database.rows<UserProfile>(TABLE))[0];
  },

  save(user: UserData): Promise<void> {
    // The new table holds just this profile, which is why get can take the first row. Spreading
    // the other tables first carries them over into the written state.
    return database.write((tables) => ({ ...tables, [TABLE]: [toUserProfile(user)] }));
  },
};
