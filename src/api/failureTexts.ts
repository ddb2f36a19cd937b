import type { AxiosResponse } from 'axios';
import { i18n } from '@/i18n/i18n';

/** The standard reason phrases of HTTP status codes; not translated. */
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

/** The alert title for a 4xx status. */
export function getStatusText(status: number): string {
  return REASON_PHRASES[status] ?? 'Bad Request';
}

/** The error message for the member in the server's response, if there is one. */
export function getErrorMessage(response: Pick<AxiosResponse, 'data'> | undefined): string | undefined {
  const body: unknown = response?.data;
  if (typeof body !== 'object' || body === null) return undefined;
  const entries = body as Record<string, unknown>;
  if (typeof entries.detail === 'string' && entries.detail) return entries.detail;
  const errorKey = ERROR_KEYS.find((key) => Array.isArray(entries[key]) && entries[key].length > 0);
  return errorKey && i18n.t(`response-errors.${(entries[errorKey] as unknown[])[0]}`);
}
