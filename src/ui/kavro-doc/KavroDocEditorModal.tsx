import { observer } from 'mobx-react-lite';
import { useContext, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import type { WebViewMessageEvent } from '@/platform/WebView.types';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useLatest } from '@/utils/useLatest';
import { useDraft } from '../hooks/useDraft';
import { HeaderDivider } from '../lists/dividers';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { SheetAround } from '../sheets/sheetAround';
import { KavroDoc } from './KavroDoc';
import { readKavroDocMessage } from './KavroDocPageMessage';
import { useMentionedProfile } from './useMentionedProfile';

type ContentProps = {
  field: { value: KavroDocValue; onChange: (value: KavroDocValue) => void };
  /** Empty string outside of a record. */
  fieldSlug: string;
  recordId?: string;
  modalTitle: string;
  handleCancel: () => void;
  /** The value was written to `field`; its HTML is still stale. */
  onSubmit: () => void;
  primaryColor?: string;
};

type Props = ContentProps & { isVisible: boolean; handleClose: () => void };

/** Edits a rich document; Done writes it to the field. */
export function KavroDocEditorModal({ isVisible, handleClose, ...content }: Props) {
  return (
    <FormSheetModal
      testID="kavro-doc-editor-modal"
      isVisible={isVisible}
      onClose={handleClose}
      closeOnSwipe={false}
    >
      {isVisible ? <Editor {...content} /> : null}
    </FormSheetModal>
  );
}

/** Remounted each time it opens, so that cancelled changes are discarded. */
const Editor = observer(function Editor({
  field,
  fieldSlug,
  recordId,
  modalTitle,
  handleCancel,
  onSubmit,
  primaryColor,
}: ContentProps) {
  const { t } = useTranslation();
  const { currentApplication, currentRecord } = useRecordModalData();
  const { permissions } = useWorkspacePermissions(currentRecord);
  const { settle } = useContext(SheetAround);
  const [pending, setPending] = useDraft(
    `document ${fieldSlug}`,
    () => field.value,
    (draft, before) => draft.data !== before.data,
  );
  // The initial content only: the page's own changes must not reload it.
  const [initialValue] = useState(pending);
  const { openMention, profileSheet } = useMentionedProfile();

  const handleMessage = (event: WebViewMessageEvent) => {
    const message = readKavroDocMessage(event);
    if (message?.type === 'change') {
      setPending((before) => ({ ...before, data: message.doc, yjsData: message.yjsData }));
    } else if (message) openMention(message.attrs.id);
  };

  const submit = useLatest(() => {
    field.onChange({ ...field.value, data: pending.data, yjsData: pending.yjsData });
    onSubmit();
  });

  return (
    <>
      <ModalHeader
        title={modalTitle}
        titleTextTransform="none"
        rightComponent="done"
        headerColor={primaryColor}
        onCancel={handleCancel}
        onClose={() => void settle().then(() => submit.current())}
      />
      <HeaderDivider />
      <KavroDoc
        mode="modal"
        value={initialValue}
        draft={pending}
        applicationId={currentApplication.id}
        recordId={recordId}
        fieldSlug={fieldSlug}
        enableCollab
        enableMentions
        editable={permissions.canEditRecord}
        tip={t('kavro-doc.edit.tip')}
        placeholder={t('kavro-doc.edit.placeholder')}
        onMessage={handleMessage}
      />
      {profileSheet}
    </>
  );
});
