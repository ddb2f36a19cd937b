import type { ComponentRef } from 'react';
import type { FocusEvent, TextInput } from 'react-native';

/** Phones select the text of an input with `selectTextOnFocus` by themselves. */
export const selectsByItself = true;

/** Selects the text of the input that gets the focus, so that what is typed replaces it. */
export function selectText(_event: FocusEvent): void {}

/**
 * Browsers select the text of an input that is focused by the Tab key, so that what is typed replaces it. This keeps the
 * selection when the focus also changes the text, as it does for phone numbers.
 */
export function keepSelected(_event: FocusEvent): void {}

/** Puts the cursor behind the text of an input that was just focused. Phones do so by themselves. */
export function goToEnd(_input: ComponentRef<typeof TextInput> | null): void {}
