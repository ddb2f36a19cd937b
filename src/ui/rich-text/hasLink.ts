/** Whether HTML contains a link. It must not lie inside a button: VoiceOver could not reach it. */
export function hasLink(html: string | null | undefined): boolean {
  return /<a\s/i.test(html ?? '');
}
