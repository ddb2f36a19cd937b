/*
 * Hashes passwords with scrypt and a random salt, stored together as `salt:key` in hex, and checks
 * passwords against that text. `isPassword` derives the key again with the stored salt, so
 * changing the parameters in `derive` would make the existing hashes useless.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { HttpError } from '../server/HttpError.ts';

export function hashPassword(password: string) {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${derive(password, salt).toString('hex')}`;
}

export function isPassword(password: unknown, hash: string | undefined) {
  const [salt, stored] = (hash ?? '').split(':');
  // A user without a hash matches no password, instead of causing an error.
  if (typeof password !== 'string' || !salt || !stored) return false;
  return timingSafeEqual(derive(password, salt), Buffer.from(stored, 'hex'));
}

/** Validates a new password, by the rules that forms show. */
export function checkNewPassword(password: unknown): string {
  // 'No-digits' passes, because its hyphen satisfies the last rule; 'demo-1234' fails for want of
  // a capital.
  const rules = [/.{8,}/, /[a-z]/, /[A-Z]/, /[\d!@#$%^&*)(+=._-]/];
  if (typeof password === 'string' && rules.every((rule) => rule.test(password))) return password;
  throw new HttpError(400, {
    code: 'invalid_argument',
    msg: 'A password needs at least 8 characters, among them a small letter, a capital, and a digit or special character.',
  });
}

function derive(password: string, salt: string) {
  return scryptSync(password, salt, 32, { N: 1024 });
}
