import { type ComponentRef, createContext } from 'react';
import type { View } from 'react-native';

/** Browsers keep only the line in sight that is being typed, not what belongs to it. */
export const ShowAboveKeyboard = createContext((part: ComponentRef<typeof View> | null) => {
  (part as HTMLElement | null)?.scrollIntoView({ block: 'nearest' });
});
