/*
 * Issues pairs of JSON Web Tokens signed with HMAC-SHA256 and reads them back, with one secret per
 * instance. `pair` builds one content and signs it twice, varying `use` and `exp`; `sign` joins
 * the encoded header, content and signature with dots. `read` recomputes the signature over the
 * first two parts and parses the content only after it matches. Nothing is stored here, so whether
 * the session of a token still exists has to be checked by the caller, as `givenPair` does.
 */
import { createHmac, timingSafeEqual } from 'node:crypto';
import type { User } from '../data/types.ts';

const ACCESS_SECONDS = 24 * 3600;
const REFRESH_SECONDS = 30 * 24 * 3600;

export interface TokenContent {
  sub: string;
  session: string;
  use: 'access' | 'refresh';
  /** For users with two-factor authentication: false until the code was entered. */
  passed_code: boolean;
  email: string;
  exp: number;
  iat: number;
}

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

/** Creates and verifies signed tokens. */
export class Tokens {
  readonly #secret: string;

  constructor(secret: string) {
    this.#secret = secret;
  }

  /**
   * By default the code counts as passed only for users who need none. A renewal has to hand on
   * the former value, or a user with two-factor authentication would be asked again.
   */
  pair(user: User, session: string, passedCode = !user.requires_code): TokenPair {
    const now = Math.floor(Date.now() / 1000);
    const content = { sub: user.id, email: user.email, session, passed_code: passedCode, iat: now };
    return {
      accessToken: this.sign({ ...content, use: 'access', exp: now + ACCESS_SECONDS }),
      refreshToken: this.sign({ ...content, use: 'refresh', exp: now + REFRESH_SECONDS }),
    };
  }

  sign(content: TokenContent) {
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(content)}`;
    return `${text}.${this.#signature(text)}`;
  }

  /** Returns the content of a token if it is valid and has not expired. */
  read(token: string | undefined, use: TokenContent['use'] = 'access') {
    const [header, content, signature] = (token ?? '').split('.');
    if (!header || !content || !signature) return undefined;
    const expected = Buffer.from(this.#signature(`${header}.${content}`));
    const given = Buffer.from(signature);
    // `timingSafeEqual` throws on buffers of different lengths, so the lengths are compared first.
    if (expected.length !== given.length || !timingSafeEqual(expected, given)) return undefined;
    const result = JSON.parse(Buffer.from(content, 'base64url').toString()) as TokenContent;
    // `exp` is in seconds, hence the division of the milliseconds by 1000.
    return result.use === use && result.exp > Date.now() / 1000 ? result : undefined;
  }

  #signature(text: string) {
    return createHmac('sha256', this.#secret).update(text).digest('base64url');
  }
}

function encode(value: object) {
  return Buffer.from(JSON.stringify(value)).toString('base64url');
}
