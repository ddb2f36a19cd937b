/*
 * Shows the chosen ones of a field's choices in a row and edits them in a sheet. Opening copies
 * the condition's value into the draft of `useSelection`; selecting changes this draft, "Done"
 * hands it to `onChange`, and closing drops it. `renderChoice` draws a choice in the row as well
 * as in the sheet.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, type ReactElement } from 'react';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { ALL_CHOICES } from '@/model/fields/subItems';
import { Comparisons } from '@/model/reports/Comparisons';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isArray, toggleValue } from '@/utils/lists';
import { isChosen, SelectInputModal } from '../../choosers/SelectInputModal';
import { useSelection } from './useSelection';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

type Props = ValueInputProps & {
  placeholder: string;
  modalHeaderText?: string;
  renderChoice: (choice: ChoiceModel) => ReactElement;
};

const singleComparisons: readonly Comparisons[] = [Comparisons.is, Comparisons.is_not];

/** One of the field's choices, or a list of them, depending on the comparison. */
export const SelectInputWrapper = observer(function SelectInputWrapper({
  field,
  comparison,
  value,
  onChange,
  placeholder,
  modalHeaderText,
  renderChoice,
}: Props) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const choices = field.params.choices ?? [];
  const isSingleSelect = singleComparisons.includes(comparison);
  const { isVisible, selection, open, select, close, confirm } = useSelection(value ?? [], onChange);
  // Filtering the choices, not the value, keeps the field's order and leaves out stored values
  // without a matching choice. It reads `value` instead of the draft, so the row stays as it is
  // until "Done".
  const chosen = choices.filter((choice) => isChosen(choice, value));
  return (
    <>
      <ValueRow placeholder={placeholder} onPress={open}>
        {chosen.length > 0
          ? chosen.map((choice) => <Fragment key={choice.value}>{renderChoice(choice)}</Fragment>)
          : undefined}
      </ValueRow>
      <SelectInputModal
        items={choices}
        selectedItems={selection}
        isSingleSelect={isSingleSelect}
        onSelectItem={(item) => {
          // "All" replaces the others, and they replace it.
          const isAlone = isSingleSelect || item === ALL_CHOICES;
          // A draft that is not a list, such as a single value left from another comparison,
          // counts as empty: after `'a'`, pressing `b` gives `['b']`, while after `['a']` it gives
          // both.
          select(isAlone ? item : toggleValue(isArray(selection) ? selection : [], item));
        }}
        isVisible={isVisible}
        onClose={close}
        onDonePress={confirm}
        checkMarkColour={adaptiveSolutionColor}
        renderItem={renderChoice}
        headerText={modalHeaderText}
      />
    </>
  );
});
