import { isAxiosError } from 'axios';
import { isAnswerLost } from '@/api/recoveries';
import { asksForCode } from '../services/asksForCode';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';

/** The invitation has been used or withdrawn. */
export class InvitationGoneError extends Error {}

export const isInvitationGone = (error: unknown) =>
  error instanceof InvitationGoneError || (isAxiosError(error) && error.response?.data?.code === 'not_found');

/** An invitation can be accepted only once: when a later step fails, a retry must not accept it again. */
class Acceptance {
  isAccepted = false;
  /** Whether an attempt was left without an answer: it may have accepted the invitation. */
  isUncertain = false;
  /** With which that has created the account, if there was none. */
  password: string | undefined;

  /**
   * Returns undefined when the invitation has been accepted.
   *
   * @param complete signs in instead, when the invitation is gone: maybe because it was accepted without an answer, or in
   *   another tab
   */
  once(
    accept: () => Promise<void>,
    { password, complete }: { password?: string; complete?: () => Promise<unknown> } = {},
  ): (() => Promise<void>) | undefined {
    if (this.isAccepted) return undefined;
    return async () => {
      try {
        await accept();
        this.isUncertain = false;
        this.noteAccepted(password);
      } catch (error) {
        // When the platform asks for the code, it has already accepted the invitation.
        if (asksForCode(error)) this.noteAccepted(password);
        else if (isAnswerLost(error)) {
          this.isUncertain = true;
          this.password = password;
        } else if (isInvitationGone(error)) {
          // Whether it was accepted, signing in and entering the workspace will tell.
          this.isUncertain = true;
          await complete?.();
          return;
        }
        throw error;
      }
    };
  }

  private noteAccepted(password: string | undefined) {
    this.isAccepted = true;
    this.password = password;
    forgetUnfinishedEntry();
  }
}

const acceptances = new Map<string, Acceptance>();

/** What is known of the invitation with this token, also after the person has gone a screen back. */
export function acceptanceOf(token: string): Acceptance {
  const held = acceptances.get(token) ?? new Acceptance();
  acceptances.set(token, held);
  return held;
}

/** Call this when the person has signed in. */
export function forgetAcceptance(token: string): void {
  acceptances.delete(token);
}
