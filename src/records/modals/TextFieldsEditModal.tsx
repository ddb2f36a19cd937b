/*
 * Edits a single text in a draft that reaches the form only through save. The header's button and
 * the keyboard's done key both call it, so the two ways of finishing cannot differ. An untouched
 * draft hands back the stored value itself, and anything else is trimmed first.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { getLongestText } from '@/model/fields/getLongestText';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { useDraft } from '@/ui/hooks/useDraft';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { trimTyped } from '@/utils/typedTexts';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

/** Edits text and record title fields. */
export function TextFieldsEditModal() {
  return (
    <EditSheet name={Modal.textFieldEditModal}>
      <TextEditor />
    </EditSheet>
  );
}

const TextEditor = observer(function TextEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done } = useEditModal();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  // The third item is the text that the draft started with. Comparing with it, not with the value,
  // matters because the value may be a number or null while the draft is a text.
  const [text, setText, opened] = useDraft(field.slug, () => plainText(value));
  // Undefined means that there is no limit, and then the message below never appears.
  const maxLength = getLongestText(field.params, fieldsRegistry.textfield);
  // Blanks around a stored text are no edit, nor is a number that others have stored.
  const save = () => done(text === opened ? value : trimTyped(text));
  // With a limit of 5, the message shows at the fifth character, when the text is still valid and
  // can be saved.
  const isFull = maxLength !== undefined && text.length >= maxLength;
  return (
    <>
      <EditSheetHeader title={field.label} onDone={save} />
      <View style={styles.body}>
        <HighlightedInput
          testID={`${field.field_type}-modal-input`}
          accessibilityLabel={field.label}
          value={text}
          onChangeText={setText}
          placeholder={t('record.placeholders.none')}
          maxLength={maxLength}
          returnKeyType="done"
          onSubmitEditing={save}
        />
        <EditMessage>
          {isFull ? t('validation-errors.max-length-text-area', { $maxLength: maxLength }) : ''}
        </EditMessage>
      </View>
    </>
  );
});
