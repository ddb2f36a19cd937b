import { reaction } from 'mobx';
import { useEffect } from 'react';
import { memberOf } from '@/fields/readValue';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { useStores } from '@/stores/useStores';
import type { RecordForm } from './form/RecordForm';
import { noticeDeletion } from './noticeDeletion';

/** Push messages omit the content of some types, which must not clear the form's value. */
function hasContent(fieldType: FieldType | undefined, value: unknown): boolean {
  if (fieldType === FieldType.kavrodocfield) return Boolean(memberOf(value, 'html'));
  if (fieldType === FieldType.subitemsfield || fieldType === FieldType.checklistfield) {
    return memberOf(value, 'items') !== undefined;
  }
  return value !== undefined;
}

/** Applies changes by other members to the open form. Keeps the member's own changes. */
export function useLiveRecord(form: RecordForm, applicationId: string, recordId: string) {
  const { applicationListStore, solutionRecordsStore } = useStores();
  useEffect(
    () =>
      reaction(
        () => solutionRecordsStore.getRecord(applicationId, recordId),
        (record: RecordModel | undefined, previous) => {
          if (!record) return;
          noticeDeletion(form, record);
          const changes = Object.entries(record).filter(
            ([slug, value]) =>
              value !== previous?.[slug] &&
              hasContent(applicationListStore.getField(applicationId, slug)?.field_type, value),
          );
          form.setStoredValues(Object.fromEntries(changes));
        },
      ),
    [form, applicationId, recordId, applicationListStore, solutionRecordsStore],
  );
}
