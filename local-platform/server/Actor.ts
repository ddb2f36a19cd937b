import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member } from '../data/types.ts';
import type { LiveUpdates } from '../live/LiveUpdates.ts';

/** Who changes something, where, and through what. */
export interface Actor {
  data: PlatformData;
  live: LiveUpdates;
  account: Account;
  member: Member;
}
