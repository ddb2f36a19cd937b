const OPENABLE = /^(https?|mailto|tel|sms|zoommtg|zoomus):/i;

/** A browser does not tell whether an app is registered for a scheme. "javascript:" URLs are never opened. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return OPENABLE.test(url.trim());
}

/** Opens a URL outside of the app: in a new tab, or in the program registered for its scheme. */
export async function openUrl(url: string): Promise<void> {
  if (!(await canOpenUrl(url))) throw new Error('This address cannot be opened');
  if (/^https?:/i.test(url.trim())) window.open(url, '_blank', 'noopener,noreferrer');
  else window.location.assign(url);
}

/** Does nothing: the page is in a browser already. */
export async function openInBrowser(_url: string): Promise<void> {}

const initialUrl = globalThis.location?.href ?? null;

/** The URL (deep link) that launched the app. */
export async function getInitialUrl(): Promise<string | null> {
  return initialUrl;
}

/** Never calls the listener: in a browser a link reloads the page. */
export function onUrl(_listener: (url: string) => void): () => void {
  return () => {};
}
