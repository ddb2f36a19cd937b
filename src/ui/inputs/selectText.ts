import type { FocusEvent } from 'react-native';

/** Phones select the text of an input with `selectTextOnFocus` by themselves. */
export const selectsByItself = true;

/** Selects the text of the input that gets the focus, so that what is typed replaces it. */
export function selectText(_event: FocusEvent): void {}
