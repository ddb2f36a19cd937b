import { useEffect, useState } from 'react';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { hasUnsavedWork } from '@/navigation/unsavedWork';
import { onUrl } from '@/platform/openUrl';

/** The visibility of a sheet, which closes when the app opens a deep link, unless the member is asked first. */
export function useModalState(initialVisibility: boolean) {
  const [isVisible, setIsVisible] = useState(initialVisibility);
  useEffect(() => {
    const close = () => {
      if (!hasUnsavedWork()) setIsVisible(false);
    };
    const stopListening = onUrl(close);
    eventEmitter.on(EventName.OpenDeepLink, close);
    return () => {
      stopListening();
      eventEmitter.off(EventName.OpenDeepLink, close);
    };
  }, []);
  return [isVisible, setIsVisible] as const;
}
