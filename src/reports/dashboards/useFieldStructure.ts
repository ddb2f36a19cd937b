import { computed } from 'mobx';
import { useMemo } from 'react';
import { plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { useStores } from '@/stores/useStores';
import { isEqual } from '@/utils/lists';

/**
 * The field of an application that a widget refers to. Only a changed field is a new object, not one that was
 * loaded again. For components that are observers.
 */
export function useFieldStructure(applicationId: unknown, fieldSlug: unknown): FieldModel | undefined {
  const { applicationListStore } = useStores();
  const field = useMemo(
    () =>
      computed(
        () =>
          applicationListStore
            .findApplication(plainText(applicationId))
            ?.structure.find(({ slug }) => slug === fieldSlug),
        { equals: isEqual },
      ),
    [applicationListStore, applicationId, fieldSlug],
  );
  return field.get();
}
