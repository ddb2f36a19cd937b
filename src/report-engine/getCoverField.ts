import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/** The field with the cover images of a report's cards; none once it is deleted or has got another type. */
export function getCoverField(
  { structure }: Pick<ApplicationModel, 'structure'>,
  { state }: Pick<ReportModel, 'state'>,
): FieldModel | undefined {
  const slug = state?.coverWindow;
  if (!slug) return undefined;
  return structure.find((field) => field.slug === slug && field.field_type === FieldType.filefield);
}
