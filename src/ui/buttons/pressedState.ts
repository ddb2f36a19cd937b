import { Platform } from 'react-native';

/** For a button that switches something on and off. Phones know no pressed buttons, but selected ones. */
export const pressedState = (isPressed: boolean | undefined) =>
  Platform.OS === 'web' ? { 'aria-pressed': isPressed } : { 'aria-selected': isPressed };

/** For the buttons that open one of several things. Phones know no current one, but a selected one. */
export const currentState = (isCurrent: boolean) =>
  Platform.OS === 'web' ? { 'aria-current': isCurrent } : { 'aria-selected': isCurrent };
