import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Everything that takes gestures must lie inside it. */
export const GestureRoot = GestureHandlerRootView;
