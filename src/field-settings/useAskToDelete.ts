/*
 * Asks whether a field may go and deletes it once the user agrees. `getDeleteMessageAlertData`
 * supplies the texts and options and decides whether deletion is possible at all. Fields that read
 * this one are named in an added warning. The question and the request use the same table id.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { findReaders } from '@/model/fields/findReaders';
import { useActionSheet } from '@/platform/useActionSheet';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';

/** Deletes a field of the current table or form after a question. */
export function useAskToDelete() {
  const { t } = useTranslation();
  const { applicationListStore } = useStores();
  const { showActionSheetWithOptions } = useActionSheet();
  const { deleteField, getDeleteMessageAlertData } = useFieldsToDisplay();
  // The table that Save works on, which may not be that of the report.
  const { id: applicationId, structure } = useRecordModalData().currentApplication;

  /** Calls `onConfirm` before the request, and `onDeleted` when it has succeeded. */
  return (slug: string, { onConfirm, onDeleted }: { onConfirm?: () => void; onDeleted: () => void }) => {
    const field = structure.find((held) => held.slug === slug);
    const question = getDeleteMessageAlertData(field, applicationId);
    const readers =
      field && question.canBeDeleted
        ? findReaders(applicationListStore.getApplicationArray, applicationId, field)
        : [];
    // False when nothing reads the field. The filter below then drops it, so the message doesn't
    // end in blank lines.
    const warning = readers.length > 0 && t('alert.lost-values.readers', { $fields: readers.join(', ') });
    const remove = () =>
      withBusy(
        async () => {
          onConfirm?.();
          await deleteField(slug, applicationId);
          onDeleted();
        },
        { applicationId, fieldSlug: slug },
      );
    // The order of `deleteOptions` carries meaning: the first one deletes if the field can be
    // deleted, and the last one cancels. A change to that order must be matched here.
    showActionSheetWithOptions(
      {
        title: question.deleteMessageTitle,
        message: [question.deleteMessage, warning].filter(Boolean).join('\n\n'),
        options: question.deleteOptions.map(({ title }) => title),
        destructiveButtonIndex: question.canBeDeleted ? 0 : undefined,
        cancelButtonIndex: question.deleteOptions.length - 1,
      },
      (choice = -1) => {
        // A sheet closed without a choice counts as -1, which finds no option, so nothing is
        // deleted. The same goes for an option without a truthy `value`, such as a cancel option
        // that has none.
        if (question.deleteOptions[choice]?.value) void remove();
      },
    );
  };
}
