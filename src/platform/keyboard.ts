import { Keyboard } from 'react-native';
import { KeyboardEvents } from 'react-native-keyboard-controller';

export interface KeyboardFacility {
  /**
   * Calls the listener with the height that the keyboard covers, measured from the window's lower edge, and with 0 when
   * it hides. Returns the unsubscribe function.
   */
  onHeight(listener: (height: number) => void): () => void;
  dismiss(): void;
}

export const keyboard: KeyboardFacility = {
  // React Native's own events leave out the height of Android's navigation bar, which the keyboard covers too.
  onHeight(listener) {
    const subscriptions = [
      ...(['keyboardWillShow', 'keyboardDidShow'] as const).map((event) =>
        KeyboardEvents.addListener(event, ({ height }) => listener(height)),
      ),
      ...(['keyboardWillHide', 'keyboardDidHide'] as const).map((event) =>
        KeyboardEvents.addListener(event, () => listener(0)),
      ),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  dismiss: () => Keyboard.dismiss(),
};
