/** Replaces each tag. A text that opens a thousand tags and closes none takes no longer than others. */
export function replaceTags(html: string, replacement: string): string {
  return html.replaceAll(/<[^>]+(>|$)/g, (tag, end: string) => (end ? replacement : tag));
}
