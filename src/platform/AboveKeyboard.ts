import { type ComponentRef, createContext, type RefObject } from 'react';
import type { View } from 'react-native';

/** The page around, if it ends above the keyboard: nothing inside it has to give way once more. */
export const AboveKeyboard = createContext<RefObject<ComponentRef<typeof View> | null> | null>(null);
