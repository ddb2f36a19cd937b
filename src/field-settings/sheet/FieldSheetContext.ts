import { observable } from 'mobx';
import { createContext, useContext, useEffect } from 'react';
import type { FieldParams } from '@/model/fields/FieldParams';
import type { FieldType } from '@/model/fields/FieldType';
import { generateSlug } from '@/model/fields/newField';
import { useStores } from '@/stores/useStores';
import { SheetAround } from '@/ui/sheets/sheetAround';
import { useLatest } from '@/utils/useLatest';

/** Returns false to cancel saving, when the member was told why. */
type Finish = () => void | Promise<boolean | void>;

/** What the screens of a field sheet share besides its form. */
export interface FieldSheet {
  /**
   * The slug of a new field. It stays the same when a save is repeated, also with another type, because only the response
   * may have been lost.
   */
  newSlug: string;
  /** Set for a stored field that keeps its type. */
  storedType?: FieldType;
  /** What the controls show for settings that the field does not have yet. */
  standards: Map<FieldParams, unknown>;
  /** Save and another type call these first. */
  editors: Set<Finish>;
  /** The names of the options that were chosen, by their value. */
  seenOptions: Map<unknown, string>;
  /** The settings whose chosen option others have deleted: Save waits for another choice. */
  goneOptions: Set<FieldParams>;
}

export const createFieldSheet = (newSlug: string, storedType?: FieldType): FieldSheet => ({
  storedType,
  newSlug,
  standards: new Map(),
  editors: new Set(),
  seenOptions: new Map(),
  goneOptions: observable.set(),
});

export const FieldSheetContext = createContext<FieldSheet>(createFieldSheet(generateSlug()));

/**
 * For editors that do not write each change to the form, such as those of rich texts: Save and another type wait until
 * `finish` has written the rest.
 */
export function useBeforeSave(finish: Finish): void {
  const { editors } = useContext(FieldSheetContext);
  const latest = useLatest(finish);
  useEffect(() => {
    const editor = () => latest.current();
    editors.add(editor);
    return () => void editors.delete(editor);
  }, [editors, latest]);
}

/** Completes the form with what its editors still hold. Resolves to false when one of them has told why it cannot. */
export function useFinishEditors(): () => Promise<boolean> {
  const { fieldStore } = useStores();
  const { editors } = useContext(FieldSheetContext);
  const { settle } = useContext(SheetAround);
  return async () => {
    await settle();
    fieldStore.triggerRichTextBlur();
    const finished = await Promise.all([...editors].map((finish) => finish()));
    return !finished.includes(false);
  };
}
