// Names and domains may have letters of every script, as in info@müller.de.
const LETTER = String.raw`\p{L}\p{M}\p{N}`;
const MAIL_DOMAIN_LABEL = `[${LETTER}](?:[${LETTER}-]{0,61}[${LETTER}])?`;
const EMAIL = new RegExp(
  `^[${LETTER}_.!#$%&'*+/=?^\`{|}~-]+@${MAIL_DOMAIN_LABEL}(?:\\.${MAIL_DOMAIN_LABEL})+$`,
  'u',
);
const IP_V4 = /^(?:(?:25[0-5]|2[0-4]\d|1\d\d|[1-9]?\d)(?:\.(?!$)|$)){4}$/;
const HEX_GROUP = /^[\da-f]{1,4}$/i;
const SCHEME = /^https?:\/\//i;
// Scheme, then the host (`isHost` checks the rest of it), port, and path, query or fragment.
const ADDRESS_PARTS = /^(https?:\/\/)?(\[[^\]\s]+\]|[^\s/?#:@[\]]+)(:\d{1,5})?(?:[/?#]\S*)?$/i;
const HOST_LABEL = /^[a-z\d_\u00a1-\uffff](?:[a-z\d_\u00a1-\uffff-]*[a-z\d_\u00a1-\uffff])?$/i;

export function isValidEmail(value: string | null | undefined, allowEmpty = false): boolean {
  return value ? EMAIL.test(value) : value === '' && allowEmpty;
}

function isIPv6(text: string): boolean {
  const [address = '', ...zone] = text.split('%');
  if (zone.length && !zone.join('%')) return false;
  // The last two groups may be written as an IPv4 address.
  const tail = address.slice(address.lastIndexOf(':') + 1);
  const groups = IP_V4.test(tail) ? `${address.slice(0, -tail.length)}0:0` : address;
  const halves = groups.split('::');
  if (halves.length > 2) return false;
  const parts = halves.flatMap((half) => (half ? half.split(':') : []));
  return (
    (halves.length === 2 ? parts.length < 8 : parts.length === 8) &&
    parts.every((part) => HEX_GROUP.test(part))
  );
}

export function isValidIPAddress(value: string | null | undefined, allowEmpty = false): boolean {
  if (!value) return allowEmpty;
  const address = value.trim();
  return IP_V4.test(address) || (address.includes(':') && isIPv6(address));
}

function isHost(host: string): boolean {
  if (host.startsWith('[')) return isIPv6(host.slice(1, -1));
  if (IP_V4.test(host)) return true;
  const labels = host.split('.');
  return (
    labels.length > 1 && labels.every((label) => HOST_LABEL.test(label)) && /^\D[^]+$/.test(labels.at(-1)!)
  );
}

/**
 * A complete URL; the scheme may be missing, because people often leave it out. With it, the host may also be a single
 * word: company networks have such names, as in "http://intranet/".
 */
export function isValidWebAddress(value: string | null | undefined, allowEmpty = false): boolean {
  if (!value) return allowEmpty;
  const parts = ADDRESS_PARTS.exec(value);
  if (!parts) return false;
  const [, scheme, host] = parts;
  return isHost(host!) || (Boolean(scheme) && HOST_LABEL.test(host!));
}

/** The site of a URL, or an empty text. */
export function getHost(url: string): string {
  return ADDRESS_PARTS.exec(url)?.[2] ?? '';
}

/** Like `isValidWebAddress`, but the scheme is required. */
export function isValidUrl(value: string): boolean {
  return SCHEME.test(value) && isValidWebAddress(value);
}

/** Whether a value is a number or a numeric string. */
export function isValidNumber(value: unknown): boolean {
  if (typeof value === 'string') return value.trim() !== '' && !Number.isNaN(Number(value));
  return typeof value === 'number' && !Number.isNaN(value);
}

/** Shared views open in the browser and never in the app. */
export function isDeepLinkForBrowser(url: string): boolean {
  return url.includes('/shared/');
}

export function addHttpsPrefix<T extends string | null | undefined>(text: T): T | string {
  return text && !SCHEME.test(text) ? `https://${text}` : text;
}

export function isUpperLower(text: string): boolean {
  return /[A-Z]/.test(text) && /[a-z]/.test(text);
}

export function isNumberOrSpecial(text: string): boolean {
  return /[\d!@#$%^&*)(+=._-]/.test(text);
}
