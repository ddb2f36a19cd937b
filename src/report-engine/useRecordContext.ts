import { useMemo } from 'react';
import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import type { RecordModel } from '@/model/records/RecordModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import type { RecordContext } from './pipeline/RecordContext';
import { useDueTimes } from './useDueTimes';

const noRecords: readonly RecordModel[] = [];

/**
 * What is needed, besides the records, to read their values. The object keeps its identity until something
 * changes how the values of the given fields are displayed: a member's name, a tag, a linked record, the date
 * locale, the language, the day, a due time that has passed, the signs of currencies.
 */
export function useRecordContext(fields: readonly (FieldModel | undefined)[]): RecordContext {
  const stores = useStores();
  // Group titles and the texts that are searched hold translated words.
  const { t } = useTranslation();
  const { fieldsRegistryStore, memberStore, recordStore, tagsStore, userPreferencesStore } = stores;
  const { applicationId, currentApplication } = useCurrentSolution();
  const shows = (type: FieldType) => fields.some((field) => field && defineTargetFieldType(field) === type);
  const showsLinkedRecords = shows(FieldType.linkedrecordfield);
  const dueSlugs = filterMap(
    fields,
    (field) => field && defineTargetFieldType(field) === FieldType.duedatefield && field.slug,
  );
  const passedDueTimes = useDueTimes(applicationId, dueSlugs);
  const { structure } = currentApplication;
  const members = memberStore.membersById;
  const memberId = memberStore.currentMemberId;
  const tags = tagsStore.tagsById;
  const locale = userPreferencesStore.selectedLocale;
  const { currencyfield } = fieldsRegistryStore.fieldsRegistry;
  const currencies = shows(FieldType.currencyfield) ? currencyfield?.currencies : undefined;
  const linkedRecords = showsLinkedRecords ? recordStore.getRelatedRecords(applicationId) : noRecords;
  // Lookups show linked records that are loaded one by one.
  const lookedUpRecords = showsLinkedRecords ? recordStore.bulkRecordsArray : noRecords;
  const today = useToday();
  return useMemo(
    () => ({ applicationId, structure, stores }),
    // oxlint-disable-next-line react/exhaustive-deps -- the values are read through the stores
    [
      applicationId,
      structure,
      stores,
      members,
      memberId,
      tags,
      locale,
      currencies,
      linkedRecords,
      lookedUpRecords,
      today,
      passedDueTimes,
      t,
    ],
  );
}
