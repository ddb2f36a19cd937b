import { type SocialNetwork, socialNetworksConfigs } from './socialNetworks';

const PROFILE_ADDRESS =
  /(?:https?:\/\/)?(?:www.)?(?:twitter|facebook|linkedin|instagram).com\/(?:in\/)?([\w.@-]+)/i;

/** Extracts the user name from a profile URL of any network; other texts are returned unchanged. */
export function parseUsername(text: string): string {
  return PROFILE_ADDRESS.exec(text)?.[1] ?? text;
}

/** The URL of a profile; members also store a whole URL as the user name. */
export function getProfileUrl(network: SocialNetwork, userName: string): string {
  const name = parseUsername(userName.trim());
  return /^https?:/i.test(name) ? name : socialNetworksConfigs[network].urlPrefix + name;
}
