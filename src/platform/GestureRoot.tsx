import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Everything that handles gestures must be inside it. */
export const GestureRoot = GestureHandlerRootView;
