import { useRef, useState } from 'react';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';

/** The choice whose colour or icon is being changed in a sheet, if any. */
export function usePickedChoice(choices: readonly ChoiceModel[]) {
  const [pickedValue, setPickedValue] = useState<string>();
  // A ref, because the sheet takes the focus before callbacks are up to date.
  const isPicking = useRef(false);
  const pick = (choice?: ChoiceModel) => {
    isPicking.current = choice !== undefined;
    setPickedValue(choice?.value);
  };
  return { picked: choices.find(({ value }) => value === pickedValue), isPicking, pick };
}
