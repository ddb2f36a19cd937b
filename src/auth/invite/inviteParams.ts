/*
 * Declares the route params that carry an invitation and its token between screens.
 */
import type { Invitation, InvitedProfile } from '../services/RegistrationService';

export interface InviteParams {
  invite: Invitation;
  token: string;
}

export interface PrepareAccountParams extends InviteParams {
  unfinishedData: Partial<InvitedProfile>;
}
