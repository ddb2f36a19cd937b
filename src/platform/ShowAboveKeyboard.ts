import { type ComponentRef, createContext } from 'react';
import type { View } from 'react-native';

/**
 * Keeps a part of the list around in sight until it is called with null. Text fields need no call: it is for what a web
 * view edits, and what must stay in sight with it.
 */
export const ShowAboveKeyboard = createContext<(part: ComponentRef<typeof View> | null) => void>(() => {});
