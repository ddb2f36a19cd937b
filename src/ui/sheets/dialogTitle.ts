import { createContext, useContext } from 'react';

/** The id that a dialog expects of its heading, so that screen readers announce the dialog by it. */
export const DialogTitleId = createContext<string | undefined>(undefined);

/** For the heading of a sheet: pass it as `id`. */
export function useDialogTitleId(): string | undefined {
  return useContext(DialogTitleId);
}
