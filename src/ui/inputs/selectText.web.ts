import type * as native from './selectText';

export const selectsByItself = false;

/** A click would undo a selection that is made at once. When the page is busy, somebody may have typed before the timer. */
export const selectText: typeof native.selectText = (event) => {
  const input = event.target as unknown as HTMLInputElement;
  const { value } = input;
  setTimeout(() => {
    if (document.activeElement === input && input.value === value) input.select();
  });
};

export const keepSelected: typeof native.keepSelected = (event) => {
  const input = event.target as unknown as HTMLInputElement;
  if (input.selectionStart !== 0 || input.selectionEnd !== input.value.length) return;
  // React changes the text in an earlier microtask.
  queueMicrotask(() => input.select());
};

/** Browsers leave the cursor before the text if it has several lines. */
export const goToEnd: typeof native.goToEnd = (input) => {
  if (input instanceof HTMLTextAreaElement) input.setSelectionRange(input.value.length, input.value.length);
};
