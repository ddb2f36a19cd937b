import type { ComponentRef, RefObject } from 'react';
import type { TextInput } from 'react-native';

export type InputRef = RefObject<ComponentRef<typeof TextInput> | null>;

/** Returns the `autoFocus` property of an input that may take the focus on mount. */
export function useFocusInPlace(_input: InputRef, isWanted: boolean): boolean {
  return isWanted;
}
