import axios, { type AxiosError } from 'axios';
import { ErrorReportingService, SentryErrorType } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { maskAddress } from '@/platform/maskAddress';
import { AccountEntries } from './api';

const MASK = '***';
const CREDENTIAL_NAME = /password|token|code|key|policy|signature/i;
const LONGEST_BODY = 5000;

/** Reports a failed request with its body and response, with credentials masked. */
export async function captureErrorRequest({ error }: { error: AxiosError }): Promise<void> {
  try {
    const { config, response } = error;
    const [account, template] = await Promise.all([
      keyValueStore.getItem(AccountEntries.account),
      keyValueStore.getItem(AccountEntries.template),
    ]);
    await ErrorReportingService.captureException(
      error,
      {
        url: maskAddress(axios.getUri(config)),
        requestBody: bodyText(config?.data),
        status: response?.status,
        responseBody: bodyText(response?.data),
        accountId: template || account,
        isTemplate: Boolean(template),
      },
      { errorType: SentryErrorType.request },
    );
  } catch {
    // Error reporting must never throw into the error handling of its caller.
  }
}

function bodyText(body: unknown): string | undefined {
  return JSON.stringify(maskCredentials(parsed(body)))?.slice(0, LONGEST_BODY);
}

/** The HTTP client has serialized the request body by now: parse it, to find credentials by their key. */
function parsed(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

function maskCredentials(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(maskCredentials);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      CREDENTIAL_NAME.test(name) ? MASK : maskCredentials(entry),
    ]),
  );
}
