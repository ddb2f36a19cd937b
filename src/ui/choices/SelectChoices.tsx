/*
 * Edits a list of choices that the caller holds: each change builds a new array and passes it to
 * setChoices, and the next render shows what the caller kept. The rows reach their handlers
 * through a ref, so a change to one choice can leave the other rows alone. Picking a choice opens
 * either the icon sheet or the colour sheet, depending on the display format. Leaving a row
 * without a label may remove it, unless a sheet or another screen has caused the row to lose the
 * focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { generateChoice, hasLabel } from '@/model/fields/newChoice';
import { useLatest } from '@/utils/useLatest';
import { AddItemButton } from '../buttons/AddItemButton';
import { keepFocus } from '../buttons/keepFocus';
import { ErrorText } from '../feedback/ErrorText';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { SelectAppearance } from './SelectAppearance';
import { type ChoiceActions, SelectChoice } from './SelectChoice';
import { SelectColorsPicker } from './SelectColorsPicker';
import { SelectDisplayFormat } from './selectVocabulary';
import { SortableChoices } from './SortableChoices';
import { useAddByEnter } from './useAddByEnter';
import { usePickedChoice } from './usePickedChoice';

type Props = {
  choices: readonly ChoiceModel[];
  /** How the field shows its choices: with "text_icon" they have an icon, otherwise only a colour. */
  displayFormat?: string | null;
  /** Shown below the list. */
  error?: string;
  /**
   * `shouldValidate` is false for changes that leave the labels as they are, and for a new choice, which nobody could
   * name yet.
   */
  setChoices: (choices: ChoiceModel[], shouldValidate: boolean) => void;
  title?: string;
  buttonText?: string;
  /** Beside the title. */
  HeaderActionItemComponent?: ReactNode;
  ListHeaderComponent?: ReactNode;
  ListFooterComponent?: ReactNode;
  /** Focuses new choices, and removes those left without a label. */
  removeEmptyChoice?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  title: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 8 },
  titleText: { fontWeight: '500', color: colors.texts.labelGray },
  add: { marginTop: 8, marginBottom: 32 },
  disabled: { opacity: 0.5 },
  error: { marginTop: 4 },
}));

/** Edits the choices of a select field. The caller holds the list. */
export const SelectChoices = observer(function SelectChoices({
  choices,
  displayFormat,
  error,
  setChoices,
  title,
  buttonText,
  HeaderActionItemComponent,
  ListHeaderComponent,
  ListFooterComponent,
  removeEmptyChoice = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const isScreenFocused = useIsFocused();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // The picked choice is the one whose sheet is open, and calling pick without an argument closes
  // it. isPicking is a ref, so leave reads its value at the moment of the blur and not that of the
  // last render.
  const { picked, isPicking, pick } = usePickedChoice(choices);
  // Also decides which sheet opens for the picked choice, so the two are not open together.
  const hasIcons = displayFormat === SelectDisplayFormat.textIcon;
  // An empty list counts as full, so a first choice can be added. Otherwise one choice without a
  // label is enough to disable the add button.
  const isFull = choices.every(hasLabel);

  // Finds the choice by its value, which therefore has to be unique, and copies it instead of
  // writing to it. With the values a and b, renaming b keeps the object of a, so the memoised row
  // of a has no reason to render again.
  const change = ({ value }: ChoiceModel, changes: Partial<ChoiceModel>, shouldValidate: boolean) =>
    setChoices(
      choices.map((choice) => (choice.value === value ? { ...choice, ...changes } : choice)),
      shouldValidate,
    );
  // Asks for validation because the set of labels changes, even though the remaining labels stay
  // as they are.
  const remove = ({ value }: ChoiceModel) =>
    setChoices(
      choices.filter((choice) => choice.value !== value),
      true,
    );
  const { addedValue, submit, isLeftEmpty } = useAddByEnter(choices, generateChoice, setChoices);
  // These handlers close over the current choices and are new in each render. As plain props they
  // would defeat the memo of the rows; through the ref, a row calls the latest ones, and an edit
  // does not start from an old list.
  const actions = useLatest<ChoiceActions>({
    submit,
    rename: (choice, label) => change(choice, { label }, true),
    remove,
    changeLook: pick,
    leave: (choice) => {
      const isUnwanted = isLeftEmpty(choice) || (removeEmptyChoice && !hasLabel(choice));
      // Opening a sheet or another screen also takes the focus from the label. The row has to stay
      // then, or the choice would vanish while its look is being picked.
      if (isUnwanted && isScreenFocused && !isPicking.current) remove(choice);
    },
  });

  const canRemove = choices.length > 1;
  // Without the check of the screen, a new row could pull the focus to a list that is behind
  // another screen.
  const focusesNew = removeEmptyChoice && isScreenFocused;
  // The choices are not a dependency: each choice comes in as an argument, and the handlers come
  // through the ref. Typing in a named row thus keeps this function as it is. Anything else that
  // is read in here must be in the list, or the rows would go on showing an old value.
  const renderChoice = useCallback(
    (choice: ChoiceModel) => (
      <SelectChoice
        choice={choice}
        displayFormat={displayFormat}
        canRemove={canRemove}
        hasAutoFocus={focusesNew && !choice.label}
        isAddedByEnter={choice.value === addedValue}
        actions={actions}
      />
    ),
    [displayFormat, canRemove, focusesNew, addedValue, actions],
  );

  return (
    <>
      <SortableChoices
        testID="select-choices"
        choices={choices}
        onReorder={(reordered) => setChoices(reordered, false)}
        header={
          <>
            {ListHeaderComponent}
            <View style={styles.title}>
              <SmallFont style={styles.titleText}>{title ?? t('single-select.create.choices')}</SmallFont>
              {HeaderActionItemComponent}
            </View>
          </>
        }
        renderChoice={renderChoice}
        footer={
          // A choice that is left empty goes, and all below it moves up.
          <View {...keepFocus}>
            <View style={styles.add}>
              <View style={!isFull && styles.disabled}>
                <AddItemButton
                  title={buttonText ?? t('single-select.create.add-new-choice')}
                  color={adaptiveSolutionColor}
                  disabled={!isFull}
                  onPress={() => setChoices([...choices, generateChoice(choices)], false)}
                />
              </View>
              {error ? (
                <ErrorText testID="choices-error" style={styles.error}>
                  {error}
                </ErrorText>
              ) : null}
            </View>
            {ListFooterComponent}
          </View>
        }
      />
      {picked && hasIcons ? (
        <SelectAppearance
          isVisible
          choice={picked}
          handleClose={() => pick()}
          handleSubmit={(appearance) => change(picked, appearance, false)}
        />
      ) : null}
      <SelectColorsPicker
        isVisible={picked !== undefined && !hasIcons}
        choice={picked}
        handleClose={() => pick()}
        handleColorPress={(color) => {
          // Both colour fields go in one call. Two calls would each start from the same old list,
          // and the second would undo the first.
          if (picked) change(picked, { value_color: color, default_color: color }, false);
          // The colour sheet does not close itself after a press, unlike the icon sheet, which
          // calls its close handler after submitting.
          pick();
        }}
      />
    </>
  );
});
