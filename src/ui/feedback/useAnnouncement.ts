import { useEffect } from 'react';
import { announce } from '@/platform/announce';

/** Goes with `role="alert"` or "status", which only browsers announce. An empty text says nothing. */
export function useAnnouncement(text: string): void {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
