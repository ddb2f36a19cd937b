import { ApplicationService } from '@/api/ApplicationService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';

const completedTypes: readonly FieldType[] = [FieldType.countfield, FieldType.linkedrecordfield];

/**
 * A saved field as the platform has completed it: fields that read other tables get the description of what they
 * read, and linked-record fields a counterpart. Other fields are returned as they are.
 */
export async function fetchCompletedField(applicationId: string, field: FieldModel): Promise<FieldModel> {
  if (!traitsOf(field.field_type).readsOtherField && !completedTypes.includes(field.field_type)) return field;
  try {
    const { structure } = await ApplicationService.getApplicationById(applicationId);
    return structure.find(({ slug }) => slug === field.slug) ?? field;
  } catch (error) {
    // The field is saved all the same; the next load completes it.
    void ErrorReportingService.captureException(error, { applicationId, fieldSlug: field.slug });
    return field;
  }
}
