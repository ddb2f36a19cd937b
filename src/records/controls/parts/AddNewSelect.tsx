/*
 * Lets a member type a new choice and saves it to the shared field settings. A local draft drives
 * the view: without one there is only the add button, with one there is an input with a look
 * picker and a cancel button. Leaving the input or calling the parent's ref both end in finish,
 * which clears the draft, saves it and remembers the running save. A failed save brings the draft
 * back.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { generateChoice, hasLabel, updatedSelectField } from '@/model/fields/newChoice';
import { updateColumn } from '@/model/fields/subItems';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useParams } from '@/navigation/useParams';
import { changeStored } from '@/stores/changeStored';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { sharedChoices, sharedField } from '@/stores/sharedApplication';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { keepFocus } from '@/ui/buttons/keepFocus';
import { Touchable } from '@/ui/buttons/Touchable';
import { SelectAppearance } from '@/ui/choices/SelectAppearance';
import { SelectChoicePicker } from '@/ui/choices/SelectChoicePicker';
import { SelectColorsPicker } from '@/ui/choices/SelectColorsPicker';
import { SelectDisplayFormat } from '@/ui/choices/selectVocabulary';
import { isAskingToDrop } from '@/ui/hooks/useConfirmDrop';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { CloseIcon } from '@/ui/icons/icons';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { trimTexts } from '@/utils/typedTexts';
import type { SubItemEditRouteParams } from '../../sub-items/subItemRoutes';

/**
 * The field and application say where the choice is saved, the display format decides which look
 * sheet is used, and the existing choices are the input for generating the new one.
 */
type Props = {
  field: FieldModel;
  currentApplication: ApplicationModel;
  displayFormat?: string | null;
  choices: readonly ChoiceModel[];
  /**
   * Receives what takes the choice that is being typed. On phones, "Done" does not end the typing by itself. Returns a
   * promise while a choice is being saved.
   */
  finishRef?: Ref<() => Promise<void> | undefined>;
};

const useStyles = makeStyles(() => ({
  row: { marginTop: 12 },
  picker: { marginRight: 10 },
}));

/** Adds a choice to the field's settings, for all members. Does not change the record's own value. */
export const AddNewSelect = observer(function AddNewSelect(props: Props) {
  const { field, currentApplication, displayFormat, choices, finishRef } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  // Set in the form of a sub-item: its columns are saved as part of the sub-items field.
  const { field: subItemsField }: Partial<SubItemEditRouteParams> = useParams('subItemEdit');
  const [draft, setDraft] = useState<ChoiceModel>();
  const [isRefused, setIsRefused] = useState(false);
  // Shared by both look sheets; while it is true, finish leaves the draft alone.
  const [isChoosingLook, setIsChoosingLook] = useState(false);
  // Only a draft with a label counts as unsaved work, so an opened but empty input does not.
  useUnsaved(draft !== undefined && hasLabel(draft));

  // Both branches apply the same change to the stored field that changeStored passes in, not to
  // the field from the props. For a sub-item, the column is found by its slug within the parent
  // field.
  const save = (choice: ChoiceModel) => {
    const addChoice = (stored: FieldModel) => updatedSelectField(stored, choice);
    return subItemsField
      ? changeStored(
          sharedField(currentApplication.id, subItemsField),
          (stored) => updateColumn(stored, field.slug, addChoice),
          { isShownAtOnce: true },
        )
      : changeStored(sharedChoices(currentApplication.id, field), addChoice, { isShownAtOnce: true });
  };
  // In browsers, the input loses the focus before "Done" is pressed.
  const saving = useRef<Promise<void>>(undefined);
  // Can run twice for one choice: the blur saves it, then "Done" finds no draft and gets the
  // promise of the save still running, so the caller can wait for it. With nothing running it
  // returns undefined.
  const finish = () => {
    // The sheet for the look takes the focus temporarily, so this blur does not end editing.
    if (!draft || isChoosingLook) return saving.current;
    // Cleared before saving, so a call after the next render cannot save the same draft again. A
    // draft without a label is simply dropped.
    setDraft(undefined);
    if (!hasLabel(draft)) return saving.current;
    const saved = save(trimTexts(draft));
    saving.current = saved;
    // Compares before clearing, because a later save may have replaced this one. If A is still
    // running when B starts, the end of A leaves B's promise in place.
    const end = () => {
      if (saving.current === saved) saving.current = undefined;
    };
    // Handling the rejection here also covers the blur, which ignores the returned promise. A
    // caller that waits for that promise still sees the failure.
    saved.then(end, (error: unknown) => {
      end();
      if (noticeDeleted(error)) return;
      // Let the member try again, unless they are adding the next choice already.
      setIsRefused(true);
      // A newer draft wins over the refused one. Otherwise the text returns as it was typed,
      // before trimming.
      setDraft((next) => next ?? draft);
    });
    return saved;
  };
  // Given no dependency list, so the parent's ref is renewed after each render and calls the
  // finish that knows the current draft.
  useImperativeHandle(finishRef, () => finish);

  if (!draft) {
    return (
      <View style={styles.row}>
        <AddItemButton
          title={t('single-select.add-new')}
          color={adaptiveSolutionColor}
          onPress={() => {
            // A fresh draft should take the focus again, even if an earlier save was refused.
            setIsRefused(false);
            setDraft(generateChoice(choices));
          }}
        />
      </View>
    );
  }

  // Picks one of two sheets for the same open flag: icon and color together, or color only.
  const hasIcon = displayFormat === SelectDisplayFormat.textIcon;
  return (
    <View style={styles.row}>
      <HighlightedInput
        value={draft.label}
        // The alert takes the focus away, which would save again.
        autoFocus={!isRefused}
        placeholder={t('single-select.create.enter-value')}
        onChangeText={(label) => setDraft({ ...draft, label })}
        onBlur={() => {
          // While the member is being asked whether to drop the changes, the blur must not save
          // the draft they may be about to discard.
          if (!isAskingToDrop()) void finish();
        }}
        leftChildren={
          <View {...keepFocus} style={styles.picker}>
            <SelectChoicePicker
              displayFormat={displayFormat}
              choice={draft}
              accessibilityLabel={t(hasIcon ? 'appearance.title' : 'color-picker.title')}
              handlePickerPress={() => setIsChoosingLook(true)}
            />
          </View>
        }
        rightChildren={
          <View {...keepFocus}>
            <Touchable
              accessibilityLabel={t('common.cancel')}
              hitSlop={14}
              onPress={() => setDraft(undefined)}
            >
              <CloseIcon size={14} fill={theme.colors.icon.regentGray} />
            </Touchable>
          </View>
        }
      />
      {hasIcon ? (
        <SelectAppearance
          isVisible={isChoosingLook}
          choice={draft}
          handleClose={() => setIsChoosingLook(false)}
          handleSubmit={(appearance) => setDraft({ ...draft, ...appearance })}
        />
      ) : null}
      <SelectColorsPicker
        isVisible={isChoosingLook && !hasIcon}
        choice={draft}
        handleClose={() => setIsChoosingLook(false)}
        handleColorPress={(color) => {
          // Both color properties are set together so that they stay equal.
          setDraft({ ...draft, value_color: color, default_color: color });
          setIsChoosingLook(false);
        }}
      />
    </View>
  );
});
