import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { useMarkChanged } from '@/ui/hooks/useMarkChanged';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

const styles = StyleSheet.create({
  box: { paddingHorizontal: 0 },
  input: { height: 200, padding: 12, lineHeight: 22, textAlignVertical: 'top' },
});

export function EditTextArea() {
  const isChanged = useRef(false);
  return (
    <EditSheet name={Modal.editTextArea} isSafeTopInset isChanged={isChanged}>
      <TextAreaEditor isChanged={isChanged} />
    </EditSheet>
  );
}

type Props = { isChanged: RefObject<boolean> };

const TextAreaEditor = observer(function TextAreaEditor({ isChanged }: Props) {
  const modalStyles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done } = useEditModal();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  const [first] = useState(() => plainText(value));
  const [text, setText] = useState(first);
  const [isRefused, setIsRefused] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const input = useAutoFocus();
  useMarkChanged(isChanged, text !== first);

  const { required, max_length: ownLimit, placeholder } = field.params;
  const maxLength = ownLimit || fieldsRegistry.textareafield?.default_max_length || undefined;
  const isFull = maxLength !== undefined && text.length >= maxLength;
  const fullMessage = isFull ? t('validation-errors.max-length-text-area', { $maxLength: maxLength }) : '';
  const isMissing = isRefused && !text;

  return (
    <>
      <EditSheetHeader
        title={field.label}
        onDone={() => (required && !text ? setIsRefused(true) : done(text))}
      />
      <View style={modalStyles.body}>
        <FocusFrame isFocused={isFocused} style={styles.box}>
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
