import { BackHandler } from 'react-native';

/** The hardware back button of Android devices. */
export const backButton = {
  /** A handler that gives true consumes the press; the latest one added is asked first. Returns the end of it. */
  onPress(handler: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  exitApp(): void {
    BackHandler.exitApp();
  },
};
