import { newId, newSlug } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { User } from '../data/types.ts';
import { knownLanguage, knownLocale } from './preferences.ts';

type Known = Pick<User, 'email' | 'first_name' | 'last_name'> & Partial<User>;

/** The browser's `Accept-Language` gives a newcomer the language and the region of the sign-up. */
export function newUser(data: PlatformData, known: Known, acceptLanguage?: string): User {
  return {
    id: newId(),
    slug: newSlug(),
    number: data.users.items.size + 1,
    last_change_date_password: null,
    requires_code: false,
    is_registered: true,
    default_account: null,
    language: knownLanguage(acceptLanguage),
    locale: knownLocale(acceptLanguage),
    timezone: 'UTC',
    theme: 'light',
    phones: [],
    profile: {},
    ...known,
  };
}
