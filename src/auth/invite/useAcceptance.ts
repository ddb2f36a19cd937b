import { useState } from 'react';
import { asksForCode } from '../services/checkMFA';

/**
 * An invitation can be accepted once. When what comes after it fails, another press has nothing left to accept:
 * `once` then gives nothing.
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
        // The platform asks for the code after it has taken the acceptance in.
        if (asksForCode(error)) setIsAccepted(true);
        throw error;
      }
    };
  };
  return { once };
}
