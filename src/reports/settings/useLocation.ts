import { FieldType } from '@/model/fields/FieldType';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** The field with the locations of a map report. */
export function useLocation() {
  const { applicationListStore } = useStores();
  const { applicationId, currentApplication, currentReport } = useCurrentSolution();
  const locationSlug = currentReport.state?.locationByWindow?.selectedFieldSlug || null;
  return {
    locationSlug,
    reportLocationField: locationSlug
      ? applicationListStore.getField(applicationId, locationSlug)
      : undefined,
    locationFieldsAvailable: currentApplication.structure.some(
      (field) => field.field_type === FieldType.addressfield,
    ),
  };
}
