const PROFILE_ADDRESS =
  /(?:https?:\/\/)?(?:www.)?(?:twitter|facebook|linkedin|instagram).com\/(?:in\/)?([\w.@-]+)/i;

/** The user name in a profile address of any of the networks; other texts stay as they are. */
export function parseUsername(text: string): string {
  return PROFILE_ADDRESS.exec(text)?.[1] ?? text;
}
