/*
 * Shows the attached files as large tiles or as detail rows, with a panel above to switch between
 * them and to add files. Adding goes through the field's modal, while a press on a file opens the
 * preview, which can hand a changed list back to the form.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { readFiles } from '@/fields/readFiles';
import { Modal } from '@/model/records/Modal';
import { ModalScreens } from '@/navigation/routes';
import { GrowingList } from '@/ui/lists/GrowingList';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { FileObject } from '@/utils/FileObject';
import { DisplayPanel } from '../files/DisplayPanel';
import { FileDetails, FileLarge } from '../files/FileTiles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { useFieldControl } from './parts/useFieldControl';

const useStyles = makeStyles(() => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  details: { marginTop: 4 },
}));

export const FilesAndImagesControl = observer(function FilesAndImagesControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const styles = useStyles();
  const form = useRecordForm();
  const openSheet = useOpenSheet();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.fileandimagesModal);
  // Kept in the component, so the choice is neither stored with the record nor shared with other
  // fields.
  const [areDetailsShown, setAreDetailsShown] = useState(false);
  const files = readFiles(form.getValue(field.slug));
  const hasFiles = files.length > 0;
  // Both components take the same props, so the list below is written once for either view.
  const File = areDetailsShown ? FileDetails : FileLarge;

  // The preview gets the whole list and a start index. In a read-only field it gets no onChange,
  // so it has no way to write. Otherwise the form receives the list as it was when opened next to
  // the new one, and not just the result.
  const openFile = (fileIndex: number) =>
    openSheet(ModalScreens.filePreview, {
      files,
      fileIndex,
      onChange: editable ? (others: FileObject[]) => form.applyEdit(field.slug, files, others) : undefined,
    });

  // Pressing the field itself adds files only while it is empty; after that, presses belong to the
  // tiles, and the panel's button adds more. The index in each key keeps two entries with the same
  // handle apart.
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      hasButtons
      disabled={!editable || hasFiles}
      onPress={showFieldEditor}
    >
      <DisplayPanel
        label={field.label}
        areDetailsShown={areDetailsShown}
        onToggle={hasFiles ? () => setAreDetailsShown(!areDetailsShown) : undefined}
        onAdd={editable ? showFieldEditor : undefined}
      />
      {hasFiles ? (
        <View style={areDetailsShown ? styles.details : styles.tiles}>
          <GrowingList>
            {files.map((file, index) => (
              <File key={`${file.handle}${index}`} file={file} onPress={() => openFile(index)} />
            ))}
          </GrowingList>
        </View>
      ) : (
        <RecordPlaceholder />
      )}
    </FieldWrapper>
  );
});
