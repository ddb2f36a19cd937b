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
