import type { PlatformData } from '../data/PlatformData.ts';
import type { LiveUpdates } from '../live/LiveUpdates.ts';
import type { Tokens } from '../login/Tokens.ts';

export interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** What every operation works on. */
export interface Platform {
  data: PlatformData;
  live: LiveUpdates;
  tokens: Tokens;
  /** Takes the mails that a hosted platform would send. */
  sendMail: (mail: Mail) => void;
  /** The address of the pages shown inside the app's web views. */
  pagesOrigin: () => string;
}
