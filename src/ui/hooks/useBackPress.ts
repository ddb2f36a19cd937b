/*
 * Subscribes to the back button only while the screen has focus, and reads the handler at press
 * time, so that a new `onPress` needs no new subscription.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { backButton } from '@/platform/backButton';
import { useLatest } from '@/utils/useLatest';

/** Handles the back button while the screen is focused. */
export function useBackPress(onPress: () => void): void {
  const isFocused = useIsFocused();
  const latest = useLatest(onPress);
  useEffect(() => {
    if (!isFocused) return;
    return backButton.onPress(() => {
      latest.current();
      return true;
    });
  }, [isFocused, latest]);
}
