import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

const CHECK_INTERVAL = 250;

/**
 * Tells when the view that gets the ref is less than a screen away from being visible; from then on it stays true. For
 * content that is expensive to mount.
 */
export function useIsNearScreen() {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    if (isNear) return;
    // Devices do not tell when a view comes into sight, whatever scrolls it.
    const check = () =>
      ref.current?.measureInWindow((left, top, width, height) => {
        const screen = Dimensions.get('window');
        const isNearby = (start: number, size: number, room: number) =>
          size > 0 && start < 2 * room && start + size > -room;
        if (isNearby(top, height, screen.height) && isNearby(left, width, screen.width)) setIsNear(true);
      });
    check();
    const timer = setInterval(check, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [isNear]);
  return { ref, isNear };
}
