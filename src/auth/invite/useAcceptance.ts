import { isAxiosError } from 'axios';
import { useRef, useState } from 'react';
import { isAnswerLost } from '@/api/sendOnce';
import { asksForCode } from '../services/asksForCode';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';

/** The invitation has been used or withdrawn. */
export class InvitationGoneError extends Error {}

const isGone = (error: unknown) => isAxiosError(error) && error.response?.data?.code === 'not_found';

/**
 * An invitation can be accepted only once. When a later step fails, a retry must not accept it again: `once`
 * then returns undefined.
 */
export function useAcceptance() {
  const [isAccepted, setIsAccepted] = useState(false);
  /** Whether an attempt was left without an answer: it may have accepted the invitation. */
  const isUncertain = useRef(false);
  const noteAcceptance = () => {
    setIsAccepted(true);
    forgetUnfinishedEntry();
  };
  /** @param complete signs in instead, when an attempt without an answer has accepted the invitation */
  const once = (accept: () => Promise<void>, complete?: () => Promise<unknown>) => {
    if (isAccepted) return undefined;
    return async () => {
      try {
        await accept();
        isUncertain.current = false;
        noteAcceptance();
      } catch (error) {
        // When the platform asks for the code, it has already accepted the invitation.
        if (asksForCode(error)) noteAcceptance();
        else if (isAnswerLost(error)) isUncertain.current = true;
        else if (isGone(error)) {
          if (!isUncertain.current) throw new InvitationGoneError();
          // Whether it was accepted, entering the workspace will tell.
          await complete?.();
          return;
        }
        throw error;
      }
    };
  };
  return { once, isUncertain: () => isUncertain.current };
}
