/*
 * Edits a name in parts: a title picked from a list of choices, and text inputs for the other
 * parts. The inputs and the title sheet write to one draft, copied from the field value when
 * editing starts. Pressing done first checks the required parts, then closes without saving if
 * nothing changed, or else merges the draft over the stored value. A refused attempt sets one
 * flag, and from then on the missing parts show their errors.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { defaultFullName, type FullNameValue } from '@/fields/configs/FullNameFieldConfig';
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useDraft } from '@/ui/hooks/useDraft';
import { TextInput } from '@/ui/inputs/TextInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { isEqual } from '@/utils/lists';
import { trimTexts, trimTyped } from '@/utils/typedTexts';
import { DropdownButton } from './DropdownButton';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { LabelledInput } from './LabelledInput';
import { TitleBottomSheet } from './TitleBottomSheet';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

type Part = 'first_name' | 'middle_name' | 'last_name';

/**
 * The order here is the order of the inputs on screen. Each maxLength is both given to its input
 * and used to decide when the length message appears.
 */
const parts: { name: Part; testID: string; maxLength: number; label: string }[] = [
  { name: 'first_name', testID: 'first-name', maxLength: 60, label: 'display-field-first-name' },
  { name: 'middle_name', testID: 'middle-name', maxLength: 60, label: 'display-field-middle-name' },
  { name: 'last_name', testID: 'last-name', maxLength: 120, label: 'display-field-last-name' },
];

const useStyles = makeStyles(() => ({ inputs: { gap: 20 } }));

export function FullNameFieldModal() {
  return (
    <EditSheet name={Modal.fullNameFieldModal} testID="full-name-field-modal" isTall>
      <FullNameEditor />
    </EditSheet>
  );
}

const FullNameEditor = observer(function FullNameEditor() {
  const modalStyles = useModalStyles();
  const styles = useStyles();
  const { t } = useTranslation();
  const { field, value, done, close } = useEditModal();
  const { choices = [], display_fields: displayFields, required } = field.params;
  // Every key of defaultFullName gets an entry, even when the field has no value yet, because the
  // inputs read `.length` from their parts and would fail on undefined. `first` is the starting
  // draft, which `finish` compares with to detect a change.
  const [name, setName, first] = useDraft(
    field.slug,
    () =>
      Object.fromEntries(
        Object.keys(defaultFullName).map((part) => [part, textMember(value, part)]),
      ) as unknown as FullNameValue,
  );
  // Stays set after the first refusal, so each error then disappears or returns as its part is
  // filled in or emptied.
  const [isRefused, setIsRefused] = useState(false);
  const [isChoosing, setIsChoosing] = useState(false);

  // Without titles to choose from, a required name could not be entered.
  const hasTitle = choices.length > 0 && Boolean(displayFields?.includes('title'));
  // Only the middle name depends on display_fields. With display_fields of ['title'], the first
  // and last name inputs are still shown and the middle one is dropped.
  const shownParts = parts.filter(
    (part) => part.name !== 'middle_name' || displayFields?.includes(part.name),
  );
  const chosenTitle = choices.find((choice) => choice.value === name.title);
  // The choice may have been deleted.
  const isTitleMissing = hasTitle && Boolean(required) && !chosenTitle?.value;
  // Looks at the trimmed text, because trimmed text is also what `finish` saves.
  const isMissing = (part: Part) => Boolean(required) && !trimTyped(name[part]);
  // The required check comes before the comparison, so a stored name that lacks a required part is
  // refused even when nothing was edited. Only shown parts are checked: an empty middle name that
  // has no input cannot block saving.
  const finish = () => {
    if (isTitleMissing || shownParts.some((part) => isMissing(part.name))) setIsRefused(true);
    else if (isEqual(name, first)) close();
    else {
      // Keep the name parts that are not displayed, but not the whole name: it is still the old one.
      const { sys_root: _, ...edited } = { ...(value as FullNameValue | undefined), ...trimTexts(name) };
      // In the merge above the draft comes last and wins. If the stored value has last_name 'Lee'
      // and sys_root 'Ann Lee', changing the last name to 'Ray' saves 'Ray' and no sys_root, while
      // stored members that are not in the draft pass through.
      done(edited);
    }
  };

  const titleLabel = t('field-types.full-name.settings.display-field-title');
  return (
    <>
      <EditSheetHeader
        title={t('field-types.basic.full-name')}
        leftComponent="cancel"
        onCancel={close}
        onDone={finish}
      />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={modalStyles.body}>
        <View style={styles.inputs}>
          {hasTitle ? (
            <LabelledInput label={titleLabel}>
              <DropdownButton
                testID="title-component"
                label={titleLabel}
                value={chosenTitle?.label ?? ''}
                placeholder={t('field-types.full-name.bottom-sheet.none')}
                onPress={() => setIsChoosing(true)}
              />
              {isRefused && isTitleMissing ? (
                <EditMessage testID="text-input-error">
                  {t('field-types.full-name.required-title')}
                </EditMessage>
              ) : null}
            </LabelledInput>
          ) : null}
          {shownParts.map(({ name: part, testID, maxLength, label: labelKey }) => {
            const label = t(`field-types.full-name.settings.${labelKey}`);
            // The message appears on reaching the limit, not on passing it: a first name of 60
            // characters shows it, one of 59 does not. It takes precedence over the required
            // message and does not stop `finish`, which tests only for missing parts.
            const isFull = name[part].length >= maxLength;
            return (
              <LabelledInput key={part} label={label}>
                <TextInput
                  testID={testID}
                  accessibilityLabel={label}
                  value={name[part]}
                  onChangeText={(text) => setName((current) => ({ ...current, [part]: text }))}
                  placeholder={t('field-types.help-text.placeholder')}
                  maxLength={maxLength}
                  disabledLengthContainer
                  isError={isFull || (isRefused && isMissing(part))}
                  errorText={
                    isFull
                      ? t('validation-errors.max-length-text-area', { $maxLength: maxLength })
                      : t('validation-errors.required-field', { $fieldName: field.label })
                  }
                />
              </LabelledInput>
            );
          })}
        </View>
      </KeyboardScrollView>
      <TitleBottomSheet
        isVisible={isChoosing}
        choices={choices}
        value={name.title}
        onClose={() => setIsChoosing(false)}
        onSave={(chosen) => setName((current) => ({ ...current, title: chosen }))}
      />
    </>
  );
});
