import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldParamsModel } from '@/model/fields/FieldModel';

export type SocialNetwork = 'facebook' | 'twitter' | 'instagram' | 'linkedin';

export interface SocialNetworkSettings {
  label: string;
  placeholder: string;
  /** A user name behind it makes the address of the profile. */
  urlPrefix: string;
  /** The member of a field's value that holds the user name. */
  fieldValueKey: `${SocialNetwork}_username`;
  /** Shown in front of the input of the user name. */
  leftComponentPrefix: string;
}

export const socialNetworksConfigs: Record<SocialNetwork, SocialNetworkSettings> = {
  facebook: {
    label: 'Facebook',
    placeholder: 'username',
    urlPrefix: 'https://www.facebook.com/',
    fieldValueKey: 'facebook_username',
    leftComponentPrefix: 'facebook.com/',
  },
  twitter: {
    label: 'Twitter',
    placeholder: 'username',
    urlPrefix: 'https://twitter.com/',
    fieldValueKey: 'twitter_username',
    leftComponentPrefix: '@',
  },
  instagram: {
    label: 'Instagram',
    placeholder: 'username',
    urlPrefix: 'https://www.instagram.com/',
    fieldValueKey: 'instagram_username',
    leftComponentPrefix: 'username:',
  },
  linkedin: {
    label: 'Linkedin',
    placeholder: 'username',
    urlPrefix: 'https://www.linkedin.com/in/',
    fieldValueKey: 'linkedin_username',
    leftComponentPrefix: 'linkedin.com/in/',
  },
};

/** In the order in which the networks are shown and numbered. */
export const socialNetworks: readonly SocialNetwork[] = ['facebook', 'twitter', 'instagram', 'linkedin'];

/** The networks that a new field offers; a choice's label in lower case is its key in `socialNetworksConfigs`. */
export const socialNetworksChoices: readonly ChoiceModel[] = socialNetworks.map((network, index) => ({
  label: socialNetworksConfigs[network].label,
  value: String(index + 1),
}));

/** The networks that a field offers, in its order. */
export function getOfferedNetworks(params: FieldParamsModel | undefined): SocialNetwork[] {
  return (params?.choices ?? [])
    .map(({ label }) => label.toLowerCase() as SocialNetwork)
    .filter((network) => socialNetworks.includes(network));
}
