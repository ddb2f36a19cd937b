import { View } from 'react-native';

/** In a browser gestures need no root, and their system loads with the first screen that takes any. */
export const GestureRoot = View;
