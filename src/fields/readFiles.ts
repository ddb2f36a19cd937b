import type { FileObject } from '@/utils/FileObject';
import { asList, memberOf } from './readValue';

function isFile(value: unknown): value is FileObject {
  return typeof memberOf(memberOf(value, 'metadata'), 'filename') === 'string';
}

/** The files in the value of a file field; leaves out anything else. */
export function readFiles(value: unknown): FileObject[] {
  return asList(value).filter(isFile);
}
