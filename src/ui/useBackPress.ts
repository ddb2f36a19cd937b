import { useEffect } from 'react';
import { backButton } from '@/platform/backButton';

/** Runs when the back button is pressed while the screen is mounted; keeps the press from others unless told not to. */
export function useBackPress(callback: () => void, isConsumed = true): void {
  useEffect(
    () =>
      backButton.onPress(() => {
        callback();
        return isConsumed;
      }),
    [callback, isConsumed],
  );
}
