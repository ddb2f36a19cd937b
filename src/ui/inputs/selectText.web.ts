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
