import { Keyboard, Platform } from 'react-native';

export interface KeyboardFacility {
  /** Calls the listener with the height that the keyboard covers, 0 when it hides. Returns the unsubscribe function. */
  onHeight(listener: (height: number) => void): () => void;
  dismiss(): void;
}

export const keyboard: KeyboardFacility = {
  onHeight(listener) {
    // Android only has "did" events, no "will" events.
    const isIOS = Platform.OS === 'ios';
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) =>
        listener(event.endCoordinates.height),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => listener(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  dismiss: () => Keyboard.dismiss(),
};
