import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { toggleValue } from '@/utils/lists';
import { SelectInputModal } from '../../../settings/choosers/SelectInputModal';
import { StatusItem } from '../../../settings/choosers/StatusItem';
import { useSelection } from '../../../settings/filter/inputs/useSelection';
import type { FilterFieldProps } from './FilterFieldProps';
import { FilterWidgetFieldContainer } from './FilterWidgetFieldContainer';
import { generateChoices, getSelectedValues } from './presetChoices';
import { useDropDeleted } from './useDropDeleted';

type Props = Omit<FilterFieldProps, 'onFilterUpdate'> & {
  title: string;
  /** Offered in place of the field's own choices. */
  customChoices?: readonly ChoiceModel[];
  isSingleSelect?: boolean;
  onSelect: (values: string[]) => void;
};

const styles = StyleSheet.create({ pill: { minWidth: 55, alignItems: 'center' } });

/** The tile of a field with choices. */
export const CheckboxFieldType = observer(function CheckboxFieldType({
  preset,
  sharing,
  fieldStructure,
  chosen,
  title,
  customChoices,
  isSingleSelect = false,
  onSelect,
}: Props) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { choices = [] } = fieldStructure.params;
  const offered = useMemo(
    () => (customChoices ? [...customChoices] : generateChoices(choices, preset)),
    [customChoices, choices, preset],
  );
  const keepOffered = (values: readonly string[]) => offered.filter(({ value }) => values.includes(value));

  const values = getSelectedValues(chosen === undefined ? preset.default_value : chosen);
  const selection = useSelection<readonly string[]>(values, (confirmed) =>
    onSelect(keepOffered(confirmed).map(({ value }) => value)),
  );

  // The author may offer a choice no more, which is as if it was deleted.
  const visible = customChoices ?? sharing.flatMap((tile) => generateChoices(choices, tile));
  const kept = values.filter((value) => visible.some((choice) => choice.value === value));
  useDropDeleted(chosen !== undefined && kept.length < values.length, () => onSelect(kept));

  const toggle = (value: string) => {
    const isSelected = selection.selection.includes(value);
    if (isSingleSelect) selection.select(isSelected ? [] : [value]);
    else selection.select(toggleValue(selection.selection, value));
  };
  return (
    <>
      <FilterWidgetFieldContainer
        label={fieldStructure.label}
        comparison={preset.comparison}
        onPress={selection.open}
      >
        {keepOffered(values).map((choice) => (
          <StatusItem key={choice.value} item={choice} style={styles.pill} />
        ))}
      </FilterWidgetFieldContainer>
      <SelectInputModal
        headerText={title}
        items={offered}
        selectedItems={selection.selection}
        isSingleSelect={false}
        onSelectItem={toggle}
        isVisible={selection.isVisible}
        onClose={selection.close}
        onDonePress={selection.confirm}
        checkMarkColour={adaptiveSolutionColor}
        renderItem={(choice) => <StatusItem item={choice} />}
      />
    </>
  );
});
