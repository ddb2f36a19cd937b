import { Endpoint } from './Endpoint';
import { path } from './path';

export function applicationPath(applicationId: string): string {
  return Endpoint.APPLICATIONS + path`${applicationId}/`;
}

export function recordPath(applicationId: string, recordId: string): string {
  return applicationPath(applicationId) + Endpoint.RECORDS + path`${recordId}/`;
}

/** The constant starts with a slash. */
export function recordListPath(applicationId: string): string {
  return Endpoint.APPLICATIONS + path`${applicationId}` + Endpoint.RECORDS_LIST;
}

/**
 * Timeout in milliseconds for saving a record, and for adding files to it. The form is locked in the meantime, and on a lost
 * connection some devices would wait forever.
 */
export const SAVE_LIMIT = 60_000;
