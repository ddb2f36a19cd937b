import { useState } from 'react';
import { asksForCode } from '../services/checkMFA';

/**
 * An invitation can be accepted only once. When a later step fails, a retry must not accept it again: `once`
 * then returns undefined.
 */
export function useAcceptance() {
  const [isAccepted, setIsAccepted] = useState(false);
  const once = (accept: () => Promise<void>) => {
    if (isAccepted) return undefined;
    return async () => {
      try {
        await accept();
        setIsAccepted(true);
      } catch (error) {
        // When the platform asks for the code, it has already accepted the invitation.
        if (asksForCode(error)) setIsAccepted(true);
        throw error;
      }
    };
  };
  return { once };
}
