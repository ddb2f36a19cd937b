import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { asList, textMember } from './readValue';

export type SocialNetwork = 'facebook' | 'twitter' | 'instagram' | 'linkedin';

export interface SocialNetworkSettings {
  label: string;
  /** The profile URL without the user name at its end. */
  urlPrefix: string;
  /** The key of the user name in the field's value. */
  fieldValueKey: `${SocialNetwork}_username`;
  /** The prefix shown in the input. */
  leftComponentPrefix: string;
}

export const socialNetworksConfigs: Record<SocialNetwork, SocialNetworkSettings> = {
  facebook: {
    label: 'Facebook',
    urlPrefix: 'https://www.facebook.com/',
    fieldValueKey: 'facebook_username',
    leftComponentPrefix: 'facebook.com/',
  },
  twitter: {
    label: 'Twitter',
    urlPrefix: 'https://twitter.com/',
    fieldValueKey: 'twitter_username',
    leftComponentPrefix: '@',
  },
  instagram: {
    label: 'Instagram',
    urlPrefix: 'https://www.instagram.com/',
    fieldValueKey: 'instagram_username',
    leftComponentPrefix: 'username:',
  },
  linkedin: {
    label: 'Linkedin',
    urlPrefix: 'https://www.linkedin.com/in/',
    fieldValueKey: 'linkedin_username',
    leftComponentPrefix: 'linkedin.com/in/',
  },
};

/** In display order. Filter conditions refer to networks by their position, so do not reorder them. */
export const socialNetworks: readonly SocialNetwork[] = ['facebook', 'twitter', 'instagram', 'linkedin'];

/** The networks of a new field; a choice's label in lower case is its key in `socialNetworksConfigs`. */
export const socialNetworksChoices: readonly ChoiceModel[] = socialNetworks.map((network, index) => ({
  label: socialNetworksConfigs[network].label,
  value: String(index + 1),
}));

/** The networks enabled in a field's settings, in their order; without this setting all, as the settings show. */
export function getOfferedNetworks(params: FieldParamsModel | undefined): SocialNetwork[] {
  return asList(params?.choices ?? socialNetworksChoices)
    .map((choice) => textMember(choice, 'label').toLowerCase() as SocialNetwork)
    .filter((network) => socialNetworks.includes(network));
}

const PROFILE_ADDRESS =
  /(?:https?:\/\/)?(?:www.)?(?:twitter|facebook|linkedin|instagram).com\/(?:in\/)?([\w.@-]+)/i;

const HOST_AND_PATH = /^[\w-]+(?:\.[\w-]+)+\//;

/** Extracts the user name from a profile URL of any network; other texts are returned unchanged. */
export function parseUsername(text: string): string {
  return PROFILE_ADDRESS.exec(text)?.[1] ?? text;
}

/** The URL of a profile. Members also store a whole URL, which stays as it is, or one without its scheme. */
export function getProfileUrl(network: SocialNetwork, userName: string): string {
  const name = userName.trim();
  if (/^https?:/i.test(name)) return name;
  if (HOST_AND_PATH.test(name)) return `https://${name}`;
  return socialNetworksConfigs[network].urlPrefix + name.replace(/^@/, '');
}

const plainAddress = (url: string) => url.toLowerCase().replace(/^https?:\/\/(www\.)?|@|\/$/g, '');

/** The user name in a profile URL if it leads to the same page again, otherwise the text as it was typed. */
export function shortenProfileUrl(network: SocialNetwork, typed: string): string {
  // Phones share profiles with a query that only counts visits. On a page like "profile.php", it names the member.
  const url = /\.php\?/i.test(typed) ? typed : typed.replace(/[?#].*$/, '');
  const name = parseUsername(url);
  const isSamePage = plainAddress(getProfileUrl(network, name)) === plainAddress(getProfileUrl(network, url));
  return name !== url && isSamePage ? name : typed;
}
