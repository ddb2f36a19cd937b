/** "null" for pages without an origin, as Android calls it: "about:blank" on iPhones. */
const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase() ?? 'null';

/**
 * Whether a message comes from the page of a web view, not from a site that is shown within it. Android tells only the
 * origin of the sender.
 */
export function isFromPage(sender: string, source: { uri: string } | { html: string }): boolean {
  return originOf(sender) === ('html' in source ? 'null' : originOf(source.uri));
}
