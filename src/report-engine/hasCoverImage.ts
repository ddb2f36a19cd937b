import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { viewKindOf } from '@/model/reports/viewKinds';
import { getStores } from '@/stores/getStores';

/** Whether the report's cards can show a cover image from one of the fields. */
export function hasCoverImage(fields: readonly FieldModel[], reportId: string): boolean {
  const { hasCards } = viewKindOf(getStores().reportStore.getReportView(reportId));
  return Boolean(hasCards) && fields.some((field) => field.field_type === FieldType.filefield);
}
