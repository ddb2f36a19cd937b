import { isAxiosError, type AxiosResponse } from 'axios';
import { i18n } from '@/i18n/i18n';
import { ownText } from '@/i18n/writing';
import { formatBytes } from '@/utils/formatBytes';
import { isArrayOfStrings } from '@/utils/lists';

/** The standard reason phrases of HTTP status codes, which exist in English only. */
const REASON_PHRASES: Record<number, string> = {
  401: 'Unauthorized',
  402: 'Payment Required',
  403: 'Forbidden',
  404: 'Not Found',
  405: 'Method Not Allowed',
  406: 'Not Acceptable',
  407: 'Proxy Authentication Required',
  408: 'Request Timeout',
  409: 'Conflict',
  410: 'Gone',
  411: 'Length Required',
  412: 'Precondition Failed',
  413: 'Payload Too Large',
  414: 'URI Too Long',
  415: 'Unsupported Media Type',
  416: 'Range Not Satisfiable',
  417: 'Expectation Failed',
  418: "I'm a teapot",
  421: 'Misdirected Request',
  422: 'Unprocessable Entity',
  423: 'Locked',
  424: 'Failed Dependency',
  425: 'Too Early',
  426: 'Upgrade Required',
  428: 'Precondition Required',
  429: 'Too Many Requests',
  431: 'Request Header Fields Too Large',
  451: 'Unavailable For Legal Reasons',
};

/** Keys in an error response whose value is a list of error codes. */
const ERROR_KEYS = ['old_password'];

const FILE_TOO_BIG_ERROR = 'file is too big';
const LARGEST_FILE = 12_582_912;

/** The alert title for a 4xx status. */
export function getStatusText(status: number): string {
  return ownText(REASON_PHRASES[status] ?? 'Bad Request', 'progress.error-dialog-title');
}

/** The messages for single fields, in the response to a request that saves their values. */
function getFieldMessages(entries: Record<string, unknown>, getLabel: (slug: string) => string | undefined) {
  return Object.entries(entries).flatMap(([slug, texts]) => {
    const label = getLabel(slug);
    return label && isArrayOfStrings(texts) && texts.length > 0 ? [`${label}: ${texts.join(' ')}`] : [];
  });
}

/** The error message for the member in the server's response, if there is one. */
export function getErrorMessage(
  response: (Pick<AxiosResponse, 'data'> & Partial<Pick<AxiosResponse, 'config'>>) | undefined,
): string | undefined {
  const body: unknown = response?.data;
  if (typeof body !== 'object' || body === null) return undefined;
  const entries = body as Record<string, unknown>;
  if (typeof entries.detail === 'string' && entries.detail) return entries.detail;
  if (typeof entries.error === 'string' && entries.error.includes(FILE_TOO_BIG_ERROR)) {
    return i18n.t('field-types.files-and-images.error', { $itemSize: formatBytes(LARGEST_FILE) });
  }
  const { getFieldLabel } = response?.config ?? {};
  const fieldMessages = getFieldLabel ? getFieldMessages(entries, getFieldLabel) : [];
  if (fieldMessages.length > 0) return fieldMessages.join('\n');
  const errorKey = ERROR_KEYS.find((key) => Array.isArray(entries[key]) && entries[key].length > 0);
  return errorKey && i18n.t(`response-errors.${(entries[errorKey] as unknown[])[0]}`);
}

/** Why a request failed, for alerts that name what it was about. */
export function getFailureReason(error: unknown): string {
  if (!isAxiosError(error)) return i18n.t('progress.error-dialog-message');
  if (!error.response) return i18n.t('common.no-network');
  const { status } = error.response;
  if (status >= 500) return i18n.t('progress.server-error-dialog-title');
  return getErrorMessage(error.response) ?? getStatusText(status);
}
