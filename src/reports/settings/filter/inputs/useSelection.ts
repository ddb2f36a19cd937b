import { useState } from 'react';

/** The selection in an open chooser: it starts with the condition's value, and replaces it on `Done`. */
export function useSelection<Selection>(
  value: Selection,
  onChange: (value: Selection) => void,
): {
  isVisible: boolean;
  selection: Selection;
  open: () => void;
  select: (selection: Selection) => void;
  close: () => void;
  confirm: () => void;
} {
  const [draft, setDraft] = useState<{ selection: Selection }>();
  const close = () => setDraft(undefined);
  return {
    isVisible: draft !== undefined,
    selection: draft ? draft.selection : value,
    open: () => setDraft({ selection: value }),
    select: (selection) => setDraft({ selection }),
    close,
    confirm: () => {
      if (draft) onChange(draft.selection);
      close();
    },
  };
}
