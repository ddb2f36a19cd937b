/*
 * Shows a setting as a segmented control. The control knows only labels and positions, so the
 * setting's value is turned into an index for display, and a pressed index back into an option. A
 * real change is written to the form first and then reported to `onChange`, so that dependent
 * settings can follow.
 */
import { observer } from 'mobx-react-lite';
import type { FieldParams } from '@/model/fields/FieldParams';
import { SegmentedController } from '@/ui/inputs/SegmentedController';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { type SettingValue, useSetting } from './useSetting';

type Props<Key extends FieldParams> = {
  name: Key;
  standard: SettingValue<Key>;
  /**
   * The order is that of the segments. A value that is not among them gives the index -1, which
   * belongs to no segment.
   */
  options: readonly { value: SettingValue<Key>; label: string }[];
  /** Called with another choice than before. */
  onChange?: (value: SettingValue<Key>) => void;
  testID?: string;
};

/** A choice between two or three options. */
export const SegmentSetting = observer(function SegmentSetting<Key extends FieldParams>({
  name,
  standard,
  options,
  onChange,
  testID,
}: Props<Key>) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [value, setValue] = useSetting(name, standard);
  return (
    <SegmentedController
      testID={testID}
      values={options.map(({ label }) => label)}
      selectedIndex={options.findIndex((option) => option.value === value)}
      tintColor={adaptiveSolutionColor}
      onChange={({ nativeEvent }) => {
        // With the options single and multiple, index 1 gives multiple. An index outside the list
        // gives undefined, which the next line drops.
        const chosen = options[nativeEvent.selectedSegmentIndex];
        // A press on the present segment must not reach the form, since writing would mark the
        // setting as changed and call `onChange` without reason.
        if (!chosen || chosen.value === value) return;
        setValue(chosen.value);
        onChange?.(chosen.value);
      }}
    />
  );
});
