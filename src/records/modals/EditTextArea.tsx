/*
 * Edits a long text as a draft in a box of fixed height and saves it on "Done". The draft is
 * compared with the text it started from, so an untouched text gives back the stored value
 * exactly. A required field refuses blank text and stays open with a message. The same place
 * otherwise tells the member that the longest allowed text has been reached.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { getLongestText } from '@/model/fields/getLongestText';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { useDraft } from '@/ui/hooks/useDraft';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { trimTyped } from '@/utils/typedTexts';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  box: { height: 202, paddingHorizontal: 0 },
  input: { height: '100%', padding: 12, lineHeight: 22, textAlignVertical: 'top' },
});

export function EditTextArea() {
  return (
    <EditSheet name={Modal.editTextArea} isSafeTopInset>
      <TextAreaEditor />
    </EditSheet>
  );
}

const TextAreaEditor = observer(function TextAreaEditor() {
  const modalStyles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done } = useEditModal();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  // Line breaks are unified before the draft starts, so "a\r\nb" becomes "a\nb" in both text and
  // opened. Comparing with the raw value instead would make an untouched text look edited.
  const [text, setText, opened] = useDraft(field.slug, () => plainText(value).replaceAll(/\r\n?/g, '\n'));
  const [isRefused, setIsRefused] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const input = useAutoFocus();

  const { required, placeholder } = field.params;
  // May be undefined, in which case the input has no limit and the message for a full text never
  // appears.
  const maxLength = getLongestText(field.params, fieldsRegistry.textareafield);
  // Reaching the limit counts as full: with a limit of 10, the message appears at 10 characters,
  // when no more can be typed. A stored text may be longer than the limit, so equality would not
  // be enough.
  const isFull = maxLength !== undefined && text.length >= maxLength;
  const fullMessage = isFull ? t('validation-errors.max-length-text-area', { $maxLength: maxLength }) : '';
  // A text of blanks counts as empty here, although the input still shows it.
  const isEmpty = !trimTyped(text);
  // The refusal is remembered, but the message also needs the text to be empty. It goes once
  // something is typed and comes back without another "Done" if the text is cleared again. Before
  // the first refusal an empty input shows no message.
  const isMissing = isRefused && isEmpty;
  // Blanks behind a stored text are no edit, nor are the line breaks of inputs, which some clients write otherwise.
  const save = () => done(text === opened ? value : text.trimEnd());

  return (
    <>
      <EditSheetHeader
        title={field.label}
        onDone={() => (required && isEmpty ? setIsRefused(true) : save())}
      />
      <View style={[modalStyles.body, styles.body]}>
        <FocusFrame isFocused={isFocused} canShrink style={styles.box}>
          <FramedInput
            ref={input}
            testID="edit-text-area"
            accessibilityLabel={field.label}
            multiline
            value={text}
            onChangeText={setText}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            maxLength={maxLength}
            placeholder={placeholder ?? undefined}
            style={styles.input}
          />
        </FocusFrame>
        <EditMessage>
          {isMissing ? t('validation-errors.required-field', { $fieldName: field.label }) : fullMessage}
        </EditMessage>
      </View>
    </>
  );
});
