const OPENABLE = /^(https?|mailto|tel|sms):/i;

/** A browser does not say which schemes some app answers to; scripts in an address are never opened. */
export async function canOpenUrl(url: string): Promise<boolean> {
  return OPENABLE.test(url.trim());
}

/** Opens an address outside the app: in a new tab, or in the program that its scheme belongs to. */
export async function openUrl(url: string): Promise<void> {
  if (!(await canOpenUrl(url))) throw new Error('This address cannot be opened');
  if (/^https?:/i.test(url.trim())) window.open(url, '_blank', 'noopener,noreferrer');
  else window.location.assign(url);
}

const initialUrl = globalThis.location?.href ?? null;

/** The address that started the app. */
export async function getInitialUrl(): Promise<string | null> {
  return initialUrl;
}

/** Calls with each address that the system hands to the running app: a page is loaded anew instead. */
export function onUrl(_listener: (url: string) => void): () => void {
  return () => {};
}
