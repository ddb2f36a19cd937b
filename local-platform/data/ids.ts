import { randomBytes, randomUUID } from 'node:crypto';

/** 24 hexadecimal digits, in the order in which they were made. */
export function newId() {
  const seconds = Math.floor(Date.now() / 1000)
    .toString(16)
    .padStart(8, '0');
  return seconds + randomBytes(8).toString('hex');
}

export function newFieldSlug() {
  return `s${randomUUID().replaceAll('-', '').slice(0, 9)}`;
}

/** The short name in the addresses of a workspace or a user. */
export function newSlug() {
  return `s${randomBytes(4).toString('hex').slice(0, 7)}`;
}

export function newFileHandle() {
  return randomBytes(15).toString('base64url');
}

export function newToken() {
  return randomBytes(24).toString('base64url');
}
