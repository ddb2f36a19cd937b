import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member } from '../data/types.ts';
import type { LiveUpdates } from '../live/LiveUpdates.ts';

/** The member who makes a change, with the workspace and the services that are needed for it. */
export interface Actor {
  data: PlatformData;
  live: LiveUpdates;
  account: Account;
  member: Member;
}
