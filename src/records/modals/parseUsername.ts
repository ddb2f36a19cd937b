const PROFILE_ADDRESS =
  /(?:https?:\/\/)?(?:www.)?(?:twitter|facebook|linkedin|instagram).com\/(?:in\/)?([\w.@-]+)/i;

/** Extracts the user name from a profile URL of any network; other texts are returned unchanged. */
export function parseUsername(text: string): string {
  return PROFILE_ADDRESS.exec(text)?.[1] ?? text;
}
