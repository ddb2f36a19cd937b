import { decreaseAvailableFieldLimit } from '@/fields/fieldLimits';
import { getStoreStructureWithNewField, getStructureLayout } from '@/model/fields/applicationWithNewField';
import type { FieldModel } from '@/model/fields/FieldModel';
import { storeApplication } from '@/stores/storeApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useColumns } from './useColumns';

interface Origin {
  /** The field before the new one. Without it, or once it is deleted, the new field is the last, as on the platform. */
  slug: string | undefined;
  /** Whether the new field is below it in the forms too. */
  isOriginInForms?: boolean;
}

/** Inserts after the given item, or at the start if the list does not contain it. */
function insertAfter<T>(list: readonly T[], item: T, isOrigin: (entry: T) => boolean): T[] {
  return list.toSpliced(list.findIndex(isOrigin) + 1, 0, item);
}

/** Shows a field that the platform has added: in the forms and as a column. Resolves when the report is saved. */
export function usePlaceField() {
  const { applicationListStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const changeColumns = useColumns();
  const applicationId = currentApplication.id;

  return (field: FieldModel, { slug: originSlug, isOriginInForms = false }: Origin): Promise<void> => {
    const held = applicationListStore.applications.get(applicationId) ?? currentApplication;
    // The push message may have arrived before the response: it adds the field at the end.
    const others = held.structure.filter(({ slug }) => slug !== field.slug);
    const application = { ...held, structure: others };
    const isAtEnd = !others.some(({ slug }) => slug === originSlug);
    storeApplication({
      ...application,
      structure: isAtEnd
        ? getStoreStructureWithNewField(application, field)
        : insertAfter(others, field, ({ slug }) => slug === originSlug),
      structure_layout:
        others.length < held.structure.length
          ? held.structure_layout
          : getStructureLayout(application, field, isOriginInForms ? originSlug : undefined),
    });
    decreaseAvailableFieldLimit({ applicationId, slug: field.slug, fieldType: field.field_type });
    return changeColumns(applicationId, (shown) => {
      const slugs = shown.filter((slug) => slug !== field.slug);
      return isAtEnd ? [...slugs, field.slug] : insertAfter(slugs, field.slug, (slug) => slug === originSlug);
    });
  };
}
