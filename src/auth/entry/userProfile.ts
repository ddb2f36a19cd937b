import { AccountEntries, quietly } from '@/api/api';
import { UserPreferencesService } from '@/api/UserPreferencesService';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { type SocialNetwork, socialNetworksConfigs } from '@/fields/socialNetworks';
import { i18n } from '@/i18n/i18n';
import { hasLeft } from '@/model/people/memberChecks';
import type { UserData } from '@/model/people/MemberModel';
import { deviceLanguage, deviceRegion } from '@/platform/deviceLanguage';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from '@/stores/getStores';
import { isEqual } from '@/utils/lists';
import type { UserRecord } from './AuthService';
import { findDeviceLocale } from './findDeviceLocale';

const networks: SocialNetwork[] = ['linkedin', 'twitter', 'facebook', 'instagram'];

/** The profile in the format of its editor: social network URLs are reduced to the user name. */
export function generatePrivateProfile(user: UserRecord): Record<string, unknown> {
  const handles = networks.map((network) => {
    const address = user[network];
    const { urlPrefix } = socialNetworksConfigs[network];
    return [network, typeof address === 'string' ? address.replace(urlPrefix, '') : address];
  });
  return { ...user, phones: [], ...Object.fromEntries(handles) };
}

function selectPreferences({ language, locale }: Pick<UserData, 'language' | 'locale'>): void {
  const { preferences, setSelectedInitialLanguage, setSelectedInitialLocale } =
    getStores().userPreferencesStore;
  setSelectedInitialLocale(locale, preferences.locales);
  setSelectedInitialLanguage(language, preferences.languages);
}

/** The stored copy only saves a request: when it cannot be written, the member can still enter. */
async function keepProfile(userData: UserData): Promise<void> {
  try {
    await UserProfileProviderImplementation.save(userData);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}

function applyTimezone(timezone = 'UTC'): void {
  const hasMoved = UserTimezone.default().getUserTimezone() !== timezone;
  UserTimezone.default().setUseTimezone(timezone);
  const { selectedLocale, setSelectedLocale } = getStores().userPreferencesStore;
  // Whatever shows a date observes how dates are written, but not the time zone.
  if (hasMoved) setSelectedLocale({ ...selectedLocale });
}

/** A profile without a language has that of the device, not that of whoever was signed in before. */
const applyLanguage = (code: string | null | undefined) =>
  i18n.changeLanguage(code || deviceLanguage() || 'en');

/** Stores the signed-in user's profile, language and time zone. */
export async function handleUserProfileFlow(user: UserRecord | null | undefined): Promise<void> {
  if (!user) return;
  const { memberStore } = getStores();
  const userData = UserProfileService.sanitizeUserData(user);
  const before = memberStore.user;
  if (!isEqual(before, userData)) memberStore.setUser(userData);
  memberStore.updateCurrentUserProfileInformation(generatePrivateProfile(user));
  // The first screens show dates already.
  applyTimezone(userData.timezone);
  await keepProfile(userData);
  // Runs after each reconnect: the same language must not render every text again, nor replace one that the member has just
  // chosen.
  const hasOtherLanguage = before?.language !== userData.language;
  if (!before || hasOtherLanguage) void applyLanguage(userData.language);
  if (!before || hasOtherLanguage || before.locale !== userData.locale) selectPreferences(userData);
}

/** Applies the language of the profile stored on the device; without one, fetches the profile first. */
export async function setDefaultLanguage(): Promise<void> {
  const kept = await UserProfileProviderImplementation.get();
  const profile = kept ?? (await UserProfileService.get());
  if (!kept) {
    await keepProfile(profile as UserData);
    applyTimezone(profile.timezone);
  }
  await applyLanguage(profile.language);
  selectPreferences(profile);
}

/** The workspace of a newcomer whose profile still lacks the region, because a request has failed. */
let workspaceWithoutRegion: string | null = null;

async function saveRegion(): Promise<void> {
  const save = async (changes: Pick<UserData, 'timezone' | 'locale'>) =>
    keepProfile(await UserProfileService.patch(changes, quietly));
  const { timeZone: timezone } = new Intl.DateTimeFormat().resolvedOptions();
  await save({ timezone });
  applyTimezone(timezone);
  const { locales } = await UserPreferencesService.get(i18n.language, quietly);
  const locale = findDeviceLocale(locales, deviceLanguage(), deviceRegion())?.value;
  if (locale) await save({ locale });
  workspaceWithoutRegion = null;
}

/**
 * Gives newcomers the time zone and the region of their device: their profile has UTC, which no screen can change, and the
 * United States. The requests need their workspace, so that has to be stored already.
 */
export async function adoptRegion(): Promise<void> {
  workspaceWithoutRegion = await keyValueStore.getItem(AccountEntries.account);
  await saveRegion().catch(ErrorReportingService.captureException);
}

/** Does so while the workspace loads, if it has failed before. */
export async function completeRegion(workspace: string | null): Promise<void> {
  if (workspace && workspace === workspaceWithoutRegion) await saveRegion();
}

/** Finds the signed-in user among the workspace's members. */
export async function setCurrentMemberId(): Promise<void> {
  const { memberStore } = getStores();
  const profile = await UserProfileProviderImplementation.get();
  if (!profile) return;
  // The address of an invited member is stored as it was typed, in capitals or not.
  const email = profile.email?.toLowerCase();
  // Who has left and was invited again is a second member with the same address.
  const member = memberStore.members.find(
    (candidate) => candidate.email?.[0]?.toLowerCase() === email && !hasLeft(candidate),
  );
  if (!member?.id) return;
  applyTimezone(profile.timezone);
  memberStore.setCurrentMemberId(member.id);
}
