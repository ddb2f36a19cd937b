import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

export function useIsNearScreen() {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    if (isNear) return;
    // The second margin is for lists that scroll inside the page; older browsers ignore it.
    const margins = { rootMargin: '100%', scrollMargin: '100%' };
    const observer = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setIsNear(true);
    }, margins);
    observer.observe(ref.current as unknown as Element);
    return () => observer.disconnect();
  }, [isNear]);
  return { ref, isNear };
}
