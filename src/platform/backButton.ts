import { BackHandler } from 'react-native';

/** The hardware back button of Android devices. */
export const backButton = {
  /**
   * A handler that returns true consumes the press; the latest added is called first. Returns the unsubscribe function.
   */
  onPress(handler: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  exitApp(): void {
    BackHandler.exitApp();
  },
};
