import { FieldType } from '@/model/fields/FieldType';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** The field with the locations of a map report. */
export function useLocation() {
  const { applicationListStore } = useStores();
  const { applicationId, currentApplication, currentReport } = useCurrentSolution();
  const slug = currentReport.state?.locationByWindow?.selectedFieldSlug;
  const field = slug ? applicationListStore.getField(applicationId, slug) : undefined;
  // A field that has got another type, such as text, has no locations any more.
  const reportLocationField = field?.field_type === FieldType.addressfield ? field : undefined;
  return {
    locationSlug: reportLocationField?.slug ?? null,
    reportLocationField,
    locationFieldsAvailable: currentApplication.structure.some(
      (field) => field.field_type === FieldType.addressfield,
    ),
  };
}
