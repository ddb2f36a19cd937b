import { View } from 'react-native';

/** Browsers need no gesture root, and the gesture library loads with the first screen that uses it. */
export const GestureRoot = View;
