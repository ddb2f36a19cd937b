import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { toggleValue } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';
import { SelectInputModal } from '../../../settings/choosers/SelectInputModal';
import { StatusItem } from '../../../settings/choosers/StatusItem';
import { useSelection } from '../../../settings/filter/inputs/useSelection';
import type { FilterFieldProps } from './FilterFieldProps';
import { FilterWidgetFieldContainer } from './FilterWidgetFieldContainer';
import { generateChoices, getSelectedValues } from './presetChoices';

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

  // Somebody has deleted a choice, or the author offers it no more: without this, it would go on filtering unseen.
  const visible = customChoices ?? sharing.flatMap((tile) => generateChoices(choices, tile));
  const kept = values.filter((value) => visible.some((choice) => choice.value === value));
  const isOutdated = chosen !== undefined && kept.length < values.length;
  const update = useLatest(() => onSelect(kept));
  useEffect(() => {
    if (isOutdated) update.current();
  }, [isOutdated, update]);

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
