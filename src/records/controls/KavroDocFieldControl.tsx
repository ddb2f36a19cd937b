/*
 * Shows a preview of a document and opens the full editor on a press. The preview takes no touches
 * itself, so that they reach the wrapper around it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { Modal } from '@/model/records/Modal';
import { isBlankDocument } from '@/ui/kavro-doc/documentContent';
import { getTree } from '@/ui/kavro-doc/importText';
import { KavroDoc } from '@/ui/kavro-doc/KavroDoc';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

/** Everyone can open the document: the editor itself checks the write permission. */
export const KavroDocFieldControl = observer(function KavroDocFieldControl(props: FieldControlProps) {
  const { t } = useTranslation();
  const value = useRecordForm().getValue(props.field.slug) as KavroDocValue | null | undefined;
  // The editable after the spread overrides the caller's value; placed before it, a read-only form
  // would stop the document from opening. A missing value and a document without content both show
  // the placeholder, so the blank check runs only on an existing value.
  return (
    <ModalFieldWrapper {...props} editable modalType={Modal.kavroDocEditor} testID="kavrodoc-field">
      {value && !isBlankDocument(getTree(value)) ? (
        <View pointerEvents="none">
          <KavroDoc mode="screen" value={value} enableMentions pointerEvents="none" ignoreHorizontalPadding />
        </View>
      ) : (
        <RecordPlaceholder placeholder={t('record.placeholders.text')} />
      )}
    </ModalFieldWrapper>
  );
});
