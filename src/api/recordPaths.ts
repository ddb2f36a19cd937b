import { Endpoint } from './Endpoint';
import { path } from './path';

export function applicationPath(applicationId: string): string {
  return Endpoint.APPLICATIONS + path`${applicationId}/`;
}

export function recordPath(applicationId: string, recordId: string): string {
  return applicationPath(applicationId) + Endpoint.RECORDS + path`${recordId}/`;
}

/** The fragment brings its own slash. */
export function recordListPath(applicationId: string): string {
  return Endpoint.APPLICATIONS + path`${applicationId}` + Endpoint.RECORDS_LIST;
}

/**
 * Milliseconds for the save of a record. The form is closed to its member meanwhile: on a connection that is dead
 * unnoticed, some devices would wait for ever.
 */
export const SAVE_LIMIT = 60_000;
