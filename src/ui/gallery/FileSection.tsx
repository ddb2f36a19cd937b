/*
 * Demonstrates the file preview and the field picker, each opened from a button into a modal. One
 * state value names the open modal, so two can never be open together. Files start as fixed
 * samples, and a third button puts files picked by the user in front of them. The preview can also
 * replace the list through onChange, while the picker reports a slug that is kept for its next
 * opening.
 */
import { useState } from 'react';
import { FieldType } from '@/model/fields/FieldType';
import { Modal } from '@/platform/Modal';
import type { FileObject } from '@/utils/FileObject';
import { AddPlusButton } from '../buttons/AddPlusButton';
import { FieldPicker } from '../field-picker/FieldPicker';
import { FileType } from '../files/FileType';
import { pickFiles } from '../files/pickFiles';
import { FilePreview } from '../files/preview/FilePreview';
import { SheetFrame } from '../sheets/SheetFrame';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

/**
 * The file name doubles as the handle, so names must be unique. Entries keep the order written
 * here, which makes "Floor plan.dwg" the one at index 0, where the preview starts. Each sample
 * claims the same size, 1,572,864 bytes, or 1.5 MiB.
 */
const samples: FileObject[] = Object.entries({
  'Floor plan.dwg': FileType.Other,
  'Quarterly report.docx': FileType.Word,
  'Budget.xlsx': FileType.Spreadsheet,
  'Interview.mov': FileType.Video,
  'Archive.zip': FileType.Archive,
}).map(([filename, file_type]) => ({
  handle: filename,
  file_type,
  metadata: { container: '', key: '', filename, mimetype: 'application/octet-stream', size: 1_572_864 },
  transform_options: {},
  created_on: '2024-04-29T10:00:00.000Z',
  updated_on: '2024-05-02T10:00:00.000Z',
}));

/**
 * Builds a plain text subfield, used for the nested parts of the address field below.
 */
const part = (slug: string, label: string) => ({
  slug,
  label,
  field_type: FieldType.textfield,
  params: {},
});
/**
 * A mix of field types for the picker, whose availability check and nested display are both
 * switched on. "Office" is the one with nested parts, City and Country, so it is what exercises
 * the nested display.
 */
const fields = [
  { slug: 'title', label: 'Title', field_type: FieldType.recordtitlefield, params: {} },
  { slug: 'status', label: 'Status', field_type: FieldType.statusfield, params: {} },
  {
    slug: 'office',
    label: 'Office',
    field_type: FieldType.addressfield,
    params: { nested: [part('city', 'City'), part('country', 'Country')] },
  },
  { slug: 'approve', label: 'Approve', field_type: FieldType.buttonfield, params: {} },
  { slug: 'due', label: 'Due date', field_type: FieldType.duedatefield, params: {} },
];

export function FileSection() {
  const { colors } = useTheme().currentTheme;
  // Undefined means that both modals are closed.
  const [open, setOpen] = useState<'FilePreview' | 'FieldPicker'>();
  // Has to match a slug in fields for the picker to start with a selection; here it is the
  // "Status" field.
  const [slug, setSlug] = useState('status');
  const [files, setFiles] = useState(samples);
  const close = () => setOpen(undefined);
  // A nullish result from pickFiles counts as an empty list, so the files stay the same. Otherwise
  // the picked files go first: two picked with the five samples give seven, and the preview, which
  // opens at index 0, starts with the first picked one.
  const addFiles = async () => setFiles([...((await pickFiles()) ?? []), ...files]);
  return (
    <Section title="Files and fields">
      <Example name="Press to open" isRow>
        {(['FilePreview', 'FieldPicker'] as const).map((name) => (
          <AddPlusButton
            key={name}
            title={name}
            primaryColor={colors.main.primary}
            handlePress={() => setOpen(name)}
          />
        ))}
        <AddPlusButton
          title="A file of yours"
          primaryColor={colors.main.primary}
          handlePress={() => void addFiles()}
        />
      </Example>
      <Modal visible={open === 'FilePreview'} onRequestClose={close}>
        <FilePreview files={files} fileIndex={0} onChange={setFiles} onClose={close} />
      </Modal>
      <Modal transparent visible={open === 'FieldPicker'} onRequestClose={close}>
        <SheetFrame onClose={close}>
          <FieldPicker
            headerTitle="Select field"
            availableFields={fields}
            selectedSlug={slug}
            shouldDisplayNestedFields
            shouldCheckFieldForAvailable
            onDone={(chosen) => {
              // Kept outside the picker, so the choice is still selected when the modal opens
              // again.
              setSlug(chosen);
              close();
            }}
          />
        </SheetFrame>
      </Modal>
    </Section>
  );
}
