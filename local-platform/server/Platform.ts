import type { PlatformData } from '../data/PlatformData.ts';
import type { LiveUpdates } from '../live/LiveUpdates.ts';
import type { Tokens } from '../login/Tokens.ts';

export interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** The services that every route handler can use. */
export interface Platform {
  data: PlatformData;
  live: LiveUpdates;
  tokens: Tokens;
  /** Called in place of sending an e-mail. */
  sendMail: (mail: Mail) => void;
  /** The origin of the pages shown in the app's web views. */
  pagesOrigin: () => string;
}
