import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useBackPress } from '@/ui/useBackPress';

/** Takes the back button's press while the screen is in front. */
export function useFocusedBackPress(onPress: () => void): void {
  const isFocused = useIsFocused();
  const latest = useRef(onPress);
  useEffect(() => {
    latest.current = onPress;
  });
  const press = useCallback(() => {
    if (isFocused) latest.current();
  }, [isFocused]);
  useBackPress(press, isFocused);
}
