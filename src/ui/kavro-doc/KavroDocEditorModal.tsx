import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import type { WebViewMessageEvent } from '@/platform/WebView.types';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useConfirmDrop } from '../hooks/useConfirmDrop';
import { useMarkChanged } from '../hooks/useMarkChanged';
import { HeaderDivider } from '../lists/dividers';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { checkIsMemberHaveWritePermissions } from './checkIsMemberHaveWritePermissions';
import { openInApp } from './handleShouldStartLoadWithRequest';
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
  const isChanged = useRef(false);
  const confirmDrop = useConfirmDrop();
  return (
    <FormSheetModal
      testID="kavro-doc-editor-modal"
      isVisible={isVisible}
      onClose={() => (isChanged.current ? confirmDrop(handleClose) : handleClose())}
      closeOnSwipe={false}
    >
      {isVisible ? <Editor {...content} isChanged={isChanged} /> : null}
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
  isChanged,
}: ContentProps & { isChanged: RefObject<boolean> }) {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();
  const { permissions } = useWorkspacePermissions();
  const confirmDrop = useConfirmDrop();
  // The initial content only: the page's own changes must not reload it.
  const [initialValue] = useState(field.value);
  const [{ data, yjsData }, setPending] = useState(initialValue);
  const { openMention, profileSheet } = useMentionedProfile();

  const handleMessage = (event: WebViewMessageEvent) => {
    const message = readKavroDocMessage(event);
    if (message?.type === 'change') {
      setPending((pending) => ({ ...pending, data: message.doc, yjsData: message.yjsData }));
    } else if (message) openMention(message.attrs.id);
  };

  useMarkChanged(isChanged, data !== initialValue.data);

  return (
    <>
      <ModalHeader
        title={modalTitle}
        titleTextTransform="none"
        rightComponent="done"
        headerColor={primaryColor}
        onCancel={handleCancel}
        onClose={() => {
          field.onChange({ ...field.value, data, yjsData });
          onSubmit();
        }}
      />
      <HeaderDivider />
      <KavroDoc
        mode="modal"
        value={initialValue}
        applicationId={currentApplication.id}
        recordId={recordId}
        fieldSlug={fieldSlug}
        enableCollab
        enableMentions
        editable={checkIsMemberHaveWritePermissions({
          memberID: memberStore.currentMemberId,
          solutionPermissions: currentSolution.permissions,
          applicationPermissions: currentApplication.permissions,
          canEditRecord: permissions.canEditRecord,
        })}
        tip={t('kavro-doc.edit.tip')}
        placeholder={t('kavro-doc.edit.placeholder')}
        onMessage={handleMessage}
        onAppLink={(url) => (isChanged.current ? confirmDrop(() => openInApp(url)) : openInApp(url))}
      />
      {profileSheet}
    </>
  );
});
