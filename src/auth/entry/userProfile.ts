import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { type SocialNetwork, socialNetworksConfigs } from '@/fields/socialNetworks';
import { i18n } from '@/i18n/i18n';
import type { UserData } from '@/model/people/MemberModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import type { UserRecord } from './AuthService';

const networks: SocialNetwork[] = ['linkedin', 'twitter', 'facebook', 'instagram'];

/** The profile as its editor takes it: of the addresses in social networks only the member's own part. */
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

/** The copy on the device only saves a request: without it the member enters all the same. */
async function keepProfile(userData: UserData): Promise<void> {
  try {
    await UserProfileProviderImplementation.save(userData);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}

/** Takes in the signed-in user: profile and language. */
export async function handleUserProfileFlow(user: UserRecord | null | undefined): Promise<void> {
  if (!user) return;
  const { memberStore } = getStores();
  const userData = UserProfileService.sanitizeUserData(user);
  memberStore.setUser(userData);
  memberStore.updateCurrentUserProfileInformation(generatePrivateProfile(user));
  await keepProfile(userData);
  void i18n.changeLanguage(userData.language ?? '');
  selectPreferences(userData);
}

/** Speaks the language of the profile kept on the device; without one it asks for the profile first. */
export async function setDefaultLanguage(): Promise<void> {
  const kept = await UserProfileProviderImplementation.get();
  const profile = kept ?? (await UserProfileService.get());
  if (!kept) {
    await keepProfile(profile as UserData);
    UserTimezone.default().setUseTimezone(profile.timezone ?? 'UTC');
  }
  await i18n.changeLanguage(profile.language ?? '');
  selectPreferences(profile);
}

/** Finds the signed-in user among the workspace's members. */
export async function setCurrentMemberId(): Promise<void> {
  const { memberStore } = getStores();
  const profile = await UserProfileProviderImplementation.get();
  if (!profile) return;
  const member = memberStore.members.find(({ email }) => email?.[0] === profile.email);
  if (!member?.id) return;
  UserTimezone.default().setUseTimezone(profile.timezone ?? 'UTC');
  memberStore.setCurrentMemberId(member.id);
}
