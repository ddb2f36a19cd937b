import { useState } from 'react';
import { Platform } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { hasLabel } from '@/model/fields/newChoice';

/**
 * In a browser, Enter in the last choice adds another one, which goes again if it is left without a label. On devices that
 * key puts the keyboard away, and a press on "Save" does not leave the text.
 */
export function useAddByEnter(
  choices: readonly ChoiceModel[],
  generate: (choices: readonly ChoiceModel[]) => ChoiceModel,
  setChoices: (choices: ChoiceModel[], shouldValidate: boolean) => void,
) {
  const [addedValue, setAddedValue] = useState<string>();
  const isAdded = ({ value }: ChoiceModel) => value === addedValue;
  return {
    /** The choice that was added last, which takes the focus. */
    addedValue,
    submit({ value }: ChoiceModel) {
      if (Platform.OS !== 'web' || value !== choices.at(-1)?.value || !choices.every(hasLabel)) return;
      const added = generate(choices);
      setAddedValue(added.value);
      setChoices([...choices, added], false);
    },
    isLeftEmpty: (choice: ChoiceModel) => isAdded(choice) && !hasLabel(choice),
  };
}
