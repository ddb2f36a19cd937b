/*
 * Shows options as rows of which one is marked, and keeps a press as a draft until `Done`. The
 * draft lives in `pressed` and wins over the `selected` prop, so the caller learns of a choice
 * only through `onDone`. Closing drops the draft, which makes the next opening start from
 * `selected` again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { CHOICE_ROW_HEIGHT, ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

interface Option<Value> {
  /**
   * Serves as the React key too, so labels must differ within one list.
   */
  label: string;
  /**
   * Compared with `===`, so an object must be the same instance as `selected` to be marked.
   */
  value: Value;
}

type Props<Value> = {
  testID: string;
  isVisible: boolean;
  title: string;
  options: readonly Option<Value>[];
  /** The value that is selected when the sheet opens; undefined for none. */
  selected: Value | undefined;
  hasCancel?: boolean;
  /** Receives the selected value. */
  onDone: (value: Value) => void;
  onClose: () => void;
};

/**
 * Caps the height: with rows of 50, for example, 5 options give 88 + 250 = 338, while 12 give 688
 * and are cut to 686.
 */
const TALLEST_ON_TABLETS = 686;
/** With some space below the last option. */
const HEADER_HEIGHT = 88;

/** A sheet with a single choice that applies on `Done`. */
export const SingleChoiceSheet = observer(function SingleChoiceSheet<Value>({
  testID,
  isVisible,
  title,
  options,
  selected,
  hasCancel = false,
  onDone,
  onClose,
}: Props<Value>) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Stores the whole option, so that undefined means that nothing has been pressed. Pressing the
  // option that was selected from the start counts as no change.
  const [pressed, setPressed] = useState<Option<Value>>();
  const current = pressed ? pressed.value : selected;
  // The draft must be reset here, because the component can stay mounted while `isVisible` is
  // false and would keep the old press.
  const close = () => {
    setPressed(undefined);
    onClose();
  };
  return (
    <ChoiceSheet
      testID={testID}
      isVisible={isVisible}
      hasChanges={pressed !== undefined && pressed.value !== selected}
      isFullHeight={false}
      tabletHeight={Math.min(TALLEST_ON_TABLETS, HEADER_HEIGHT + options.length * CHOICE_ROW_HEIGHT)}
      title={title}
      header={{
        hasTopBar: true,
        leftComponent: hasCancel ? 'cancel' : 'none',
        rightComponent: 'done',
        // With nothing selected and nothing pressed there is no value to hand over, so `onDone` is
        // not called.
        rightComponentAction: () => {
          if (current !== undefined) onDone(current);
        },
        onClose: close,
      }}
      onClose={close}
    >
      {options.map((option) => (
        <ChoiceRow
          key={option.label}
          title={option.label}
          isSelected={option.value === current}
          color={adaptiveSolutionColor}
          onPress={() => setPressed(option)}
        />
      ))}
    </ChoiceSheet>
  );
});
