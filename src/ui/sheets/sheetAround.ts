import { createContext } from 'react';

/** What the content of a sheet asks of its frame. */
export interface SheetRequests {
  /** Covers the sheet, so that nothing can be entered, until the returned function is called. */
  cover(): () => void;
  /** Asks before a press outside, a swipe or the back key closes the sheet, until the returned function is called. */
  askBeforeClosing(): () => void;
  /** For inputs that report late what is entered. Returns the function that ends it. */
  addLateInput(settle: () => Promise<void>): () => void;
  /** Resolves when everything that was entered before has been reported. Await it in the handlers of buttons. */
  settle(): Promise<void>;
  /**
   * Call this when the content unmounts. `drop` runs at once, or, if the sheet is only hidden below another screen, when
   * it closes.
   */
  dropWhenClosed(drop: () => void): void;
}

/** Whether the sheet is covered, or the one from which it was opened. */
export const IsSheetCovered = createContext(false);

/** Whether something in a sheet that is a screen has asked for a question before it closes: see `useConfirmLeave`. */
export const HasUnsavedInput = createContext(false);

const nothing = () => () => {};

export const SheetAround = createContext<SheetRequests>({
  cover: nothing,
  askBeforeClosing: nothing,
  addLateInput: nothing,
  settle: async () => {},
  dropWhenClosed: (drop) => drop(),
});
