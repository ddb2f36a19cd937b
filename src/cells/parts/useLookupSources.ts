import { useEffect } from 'react';
import { flatList, plainText } from '@/fields/readValue';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { useStores } from '@/stores/useStores';
import { addBulkRecordsByRecordIds, defineLinkedApplicationBySlug, getTagsOfSolution } from './lookupLoads';

interface Lookup {
  /** The application with the lookup field. */
  applicationId: string;
  params: FieldParamsModel | undefined;
  target: FieldModel;
  shownType: FieldType;
  values: readonly unknown[];
}

/** The data of the linked application that lookup cells need; loads the records behind looked-up links. */
export function useLookupSources({ applicationId, params, target, shownType, values }: Lookup) {
  const { applicationListStore, recordStore } = useStores();
  const linkedApplication = defineLinkedApplicationBySlug(
    applicationId,
    applicationListStore,
    params?.linked_field ?? '',
  );
  const isOfTags = shownType === FieldType.tagsfield && linkedApplication;
  const tagsBySolutionID = isOfTags ? getTagsOfSolution(linkedApplication.solution) : undefined;

  const linkedId = getLinkedApplicationId(target);
  const recordIds =
    shownType === FieldType.linkedrecordfield ? flatList(values).map(plainText).filter(Boolean).join() : '';
  useEffect(() => {
    if (recordIds && linkedId) addBulkRecordsByRecordIds(recordStore, recordIds.split(','), linkedId);
  }, [recordStore, recordIds, linkedId]);

  return {
    application: shownType === FieldType.duedatefield ? linkedApplication : undefined,
    tagsBySolutionID,
  };
}

/** The application that the last linked-record field of the chain links to. */
function getLinkedApplicationId(field: FieldModel): string | undefined {
  const target = field.params?.target_field_structure;
  return target ? getLinkedApplicationId(target) : field.params?.linked_application;
}
