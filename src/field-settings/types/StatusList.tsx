/*
 * Shows a sortable list of statuses with an add button, an error text and a colour picker. It
 * keeps no copy of the list: each action builds a new array from the choices prop and passes it to
 * setChoices. Rows reach these actions through a ref, so the row renderer can stay the same
 * function while the list changes. Which status has its colour picked is the one thing tracked
 * here, by a hook.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { generateStatusChoice, hasLabel } from '@/model/fields/newChoice';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { keepFocus } from '@/ui/buttons/keepFocus';
import { type ChoiceActions, SelectChoice } from '@/ui/choices/SelectChoice';
import { SelectColorsPicker } from '@/ui/choices/SelectColorsPicker';
import { SortableChoices } from '@/ui/choices/SortableChoices';
import { useAddByEnter } from '@/ui/choices/useAddByEnter';
import { usePickedChoice } from '@/ui/choices/usePickedChoice';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLatest } from '@/utils/useLatest';
import { removeSelectedChoice } from './removeSelectedChoice';

/**
 * Applies when editing on the page; rows in marking mode get no limit.
 */
const MAX_LABEL_LENGTH = 30;

const styles = StyleSheet.create({
  add: { marginTop: 4, marginBottom: 34 },
  disabled: { opacity: 0.5 },
});

export type StatusListProps = {
  choices: readonly ChoiceModel[];
  error: string | undefined;
  /**
   * Passing false stores the list without validating it, as adding, reordering, marking and
   * picking a colour do.
   */
  setChoices: (choices: ChoiceModel[], shouldValidate?: boolean) => void;
  /** Marks complete statuses instead of ordering them. */
  isMarking?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
};

/** Edits the statuses of a field. The caller holds the list. */
export const StatusList = observer(function StatusList({
  choices,
  error,
  setChoices,
  isMarking = false,
  header,
  footer,
}: StatusListProps) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { picked, isPicking, pick } = usePickedChoice(choices);
  // Also true for an empty list, so a first status can be added. Otherwise one status without a
  // label blocks adding the next.
  const isFull = choices.every(hasLabel);

  // Returns a new list with one status changed, found by its value, and stores nothing. That lets
  // toggleComplete look at the result before it decides.
  const change = ({ value }: ChoiceModel, changes: Partial<ChoiceModel>) =>
    choices.map((choice) => (choice.value === value ? { ...choice, ...changes } : choice));
  const remove = (choice: ChoiceModel) => setChoices([...removeSelectedChoice(choices, choice)]);
  const { addedValue, submit, isLeftEmpty } = useAddByEnter(choices, generateStatusChoice, setChoices);
  // The ref holds the handlers of the latest render. Handlers captured by renderChoice directly
  // would go on working with an old list and undo later changes when they store it.
  const actions = useLatest<ChoiceActions>({
    submit,
    // Leaving a status empty removes it, except while its colour is being picked. Opening the
    // picker can end the editing, and the status would be gone before a colour is chosen.
    leave: (choice) => isLeftEmpty(choice) && !isPicking.current && remove(choice),
    rename: (choice, label) => setChoices(change(choice, { label })),
    remove,
    changeLook: pick,
    // At least one status has to stay complete. If A is the only complete one, toggling A leaves
    // none, so nothing is stored and the mark stays.
    toggleComplete: (choice) => {
      const changed = change(choice, { is_complete: !choice.is_complete });
      if (changed.some(({ is_complete: isComplete }) => isComplete)) setChoices(changed, false);
    },
  });
  // Depends on the mode, the value added last and the stable ref, but not on the choices, so
  // typing a label does not create a new renderer.
  const renderChoice = useCallback(
    (choice: ChoiceModel) => (
      <SelectChoice
        hasPill
        canRemove
        choice={choice}
        showsComplete={isMarking}
        hasAutoFocus={!isMarking && !choice.label}
        isAddedByEnter={choice.value === addedValue}
        maxLength={isMarking ? undefined : MAX_LABEL_LENGTH}
        actions={actions}
      />
    ),
    [isMarking, addedValue, actions],
  );
  return (
    <>
      <SortableChoices
        testID="settings-list"
        choices={choices}
        onReorder={(reordered) => setChoices(reordered, false)}
        header={header}
        renderChoice={renderChoice}
        footer={
          // A status that is left empty goes, and all below it moves up.
          <View {...keepFocus}>
            <View style={styles.add}>
              <View style={!isFull && styles.disabled}>
                <AddItemButton
                  title={t('field-types.status.settings.add-new')}
                  color={adaptiveSolutionColor}
                  disabled={!isFull}
                  onPress={() => setChoices([...choices, generateStatusChoice(choices)], false)}
                />
              </View>
              {error ? <ErrorText testID="choices-error">{error}</ErrorText> : null}
            </View>
            {footer}
          </View>
        }
      />
      <SelectColorsPicker
        isVisible={picked !== undefined}
        choice={picked}
        handleClose={() => pick()}
        handleColorPress={(color) => {
          // Calling pick without a status ends the picking. That leaves picked undefined, which
          // hides the picker.
          if (picked) setChoices(change(picked, { value_color: color }), false);
          pick();
        }}
      />
    </>
  );
});
