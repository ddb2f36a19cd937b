import { RecordService } from '@/api/RecordService';
import { findLosses } from '@/fields/findLosses';
import { i18n } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getDependentLabels } from '@/model/fields/getDependentLabels';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useActionSheet } from '@/platform/useActionSheet';
import { withBusy } from '@/stores/withBusy';

/** Tells what happens to the values in the records. Undefined when the records could not be loaded. */
async function describeLosses(
  { id: applicationId }: ApplicationModel,
  before: FieldModel,
  after: FieldModel,
): Promise<string[] | undefined> {
  const { slug } = before;
  const losses = findLosses(before, after);
  if (losses.length === 0) return [];
  const load = () => RecordService.fetchRecordsByApplicationId(applicationId, { fields: ['id', slug] });
  const loaded = await withBusy(load, { applicationId, fieldSlug: slug });
  if (!loaded) return undefined;
  const values = loaded.items.map((record) => record[slug]);
  const affected = values.filter((value) => losses.some(({ isIn }) => isIn(value)));
  if (affected.length === 0) return [];
  const sentences = losses.flatMap(({ isIn, describe }) => {
    const own = affected.filter(isIn);
    return own.length > 0 ? describe(own) : [];
  });
  return [...sentences, i18n.t('alert.lost-values.records', { $count: affected.length })];
}

/**
 * Asks before a field is saved in a way that takes values from its records, and tells what happens to them. Resolves
 * to whether to save it.
 */
export function useConfirmLosses() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();

  return async (application: ApplicationModel, before: FieldModel, after: FieldModel): Promise<boolean> => {
    const hasNewType = before.field_type !== after.field_type;
    const losesStatus = hasNewType && before.field_type === FieldType.statusfield;
    const followers = losesStatus ? getDependentLabels(application.structure, before.slug) : [];
    const losses = await describeLosses(application, before, after);
    // The member has seen an alert. Without the records, there is no telling what would be lost.
    if (!losses) return false;
    const sentences =
      followers.length > 0
        ? [t('alert.lost-values.followers', { $fields: followers.join(', ') }), ...losses]
        : losses;
    if (sentences.length === 0) return true;

    // Fields with choices or columns have no number of entries to convert.
    const { choices, structure } = before.params;
    const isConversion = hasNewType || !(choices ?? structure);
    return new Promise((resolve) => {
      showActionSheetWithOptions(
        {
          title: t('alert.modify-allowed-entries.title'),
          message: sentences.join('\n'),
          options: [
            t(isConversion ? 'alert.modify-allowed-entries.confirm-button' : 'common.continue'),
            t('alert.modify-allowed-entries.cancel-button'),
          ],
          destructiveButtonIndex: 0,
          cancelButtonIndex: 1,
        },
        (choice) => resolve(choice === 0),
      );
    });
  };
}
