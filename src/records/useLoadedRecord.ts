import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { LayoutAnimation } from 'react-native';
import { unlessDeleted } from '@/api/api';
import { RecordService } from '@/api/RecordService';
import { plainText } from '@/fields/readValue';
import { i18n } from '@/i18n/i18n';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import { isIOS } from '@/platform/device';
import { tellDeleted } from '@/stores/noticeDeleted';
import { useStores } from '@/stores/useStores';
import { useIsSlow } from '@/ui/hooks/useIsSlow';
import { useLoad } from '@/ui/hooks/useLoad';

const SPINNER_DELAY = isIOS ? 3000 : 2000;

/** Loads the route's record, once. `isSlow` becomes true after a delay, to avoid flashing a spinner. */
export function useLoadedRecord() {
  const { recordStore } = useStores();
  const navigation = useNavigation();
  const { applicationId, currentRecord } = useParams('editRecord');
  const setParams = useSetParams('editRecord');
  const recordId = currentRecord?.id ?? '';
  const isSlow = useIsSlow(SPINNER_DELAY);

  const { data: record, hasFailed } = useLoad(
    recordId,
    async () => {
      if (!recordId) throw new Error('Record id is not provided');
      const answer = await unlessDeleted((option) =>
        RecordService.fetchRecordsWithRelated({
          applicationID: applicationId,
          recordID: recordId,
          ...option,
        }),
      );
      if (!answer) {
        tellDeleted(plainText(currentRecord?.title) || i18n.t('record.default-title'));
        throw new Error('The record has been deleted for good');
      }
      const { record: loaded, related_records: related } = answer;
      if (!loaded) throw new Error('The response contains no record');
      recordStore.addRelatedRecords(related ?? [], applicationId);
      return loaded;
    },
    (loaded) => {
      if (isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setParams({ currentRecord: loaded });
    },
  );
  // The member may be writing a comment above the form.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (hasFailed && isFocused) navigation.goBack();
  }, [hasFailed, isFocused, navigation]);

  return { record, isSlow };
}
