import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type Size = { width: number | '0'; height: number | '0' };

/** The measured size of the view that gets `onLayout`; the string "0" until it is measured. */
export function useComponentSize() {
  const [size, setSize] = useState<Size>({ width: '0', height: '0' });
  const onLayout = useCallback((event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    setSize({ width, height });
  }, []);
  return [size, onLayout] as const;
}
