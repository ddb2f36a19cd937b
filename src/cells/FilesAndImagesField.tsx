/*
 * Shows the files of a value as a row of small square icons. Pressing one opens the preview sheet
 * with the whole list and the position of the pressed file.
 */
import { readFiles } from '@/fields/readFiles';
import { textMember } from '@/fields/readValue';
import { ModalScreens } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { FileIcon } from '@/ui/files/FileIcon';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import type { FieldCellProps } from './FieldCellProps';
import { ValueRow } from './parts/ValueRow';

export function FilesAndImagesField({ fieldValue }: FieldCellProps) {
  const openSheet = useOpenSheet();
  const files = readFiles(fieldValue);
  // Without files nothing is drawn, not even an empty or group view, as this cell does not use the
  // common frame.
  if (files.length === 0) return null;
  // The index is part of the key, because the same file can occur twice in one value.
  return (
    <ValueRow gap={6}>
      {files.map((file, fileIndex) => (
        <Touchable
          key={`${file.handle}${fileIndex}`}
          accessibilityLabel={textMember(file.metadata, 'filename')}
          onPress={() => openSheet(ModalScreens.filePreview, { files, fileIndex })}
        >
          <FileIcon file={file} size="medium" width={32} isSquareImage />
        </Touchable>
      ))}
    </ValueRow>
  );
}
