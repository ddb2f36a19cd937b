import { useState } from 'react';
import { asksForCode } from '../services/checkMFA';
import { forgetUnfinishedEntry } from '../services/unfinishedEntry';

/**
 * An invitation can be accepted only once. When a later step fails, a retry must not accept it again: `once`
 * then returns undefined.
 */
export function useAcceptance() {
  const [isAccepted, setIsAccepted] = useState(false);
  const noteAcceptance = () => {
    setIsAccepted(true);
    forgetUnfinishedEntry();
  };
  const once = (accept: () => Promise<void>) => {
    if (isAccepted) return undefined;
    return async () => {
      try {
        await accept();
        noteAcceptance();
      } catch (error) {
        // When the platform asks for the code, it has already accepted the invitation.
        if (asksForCode(error)) noteAcceptance();
        throw error;
      }
    };
  };
  return { once };
}
