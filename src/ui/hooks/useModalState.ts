import { useEffect, useState } from 'react';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { onUrl } from '@/platform/openUrl';

/** The visibility of a sheet that closes itself when the app is asked to open a link. */
export function useModalState(initialVisibility: boolean) {
  const [isVisible, setIsVisible] = useState(initialVisibility);
  useEffect(() => {
    const close = () => setIsVisible(false);
    const stopListening = onUrl(close);
    eventEmitter.on(EventName.OpenDeepLink, close);
    return () => {
      stopListening();
      eventEmitter.off(EventName.OpenDeepLink, close);
    };
  }, []);
  return [isVisible, setIsVisible] as const;
}
