import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { RecordService } from '@/api/RecordService';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';

const SPINNER_DELAY = isIOS ? 3000 : 2000;

/** Loads the route's record, once. `isSlow` becomes true after a delay, to avoid flashing a spinner. */
export function useLoadedRecord() {
  const { recordStore } = useStores();
  const navigation = useNavigation();
  const { applicationId, currentRecord } = useParams('editRecord');
  const [record, setRecord] = useState<RecordModel>();
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    let isLeft = false;
    const timer = setTimeout(() => setIsSlow(true), SPINNER_DELAY);

    const load = async () => {
      if (!currentRecord?.id) throw new Error('Record id is not provided');
      const { record: loaded, related_records: related } = await RecordService.fetchRecordsWithRelated({
        applicationID: applicationId,
        recordID: currentRecord.id,
      });
      recordStore.addRelatedRecords(related ?? [], applicationId);
      if (isLeft || !loaded) return;
      if (isIOS) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      navigation.setParams({ currentRecord: loaded } as never);
      setRecord(loaded);
    };
    load()
      .catch((error: unknown) => {
        void ErrorReportingService.captureException(error, { applicationId, recordId: currentRecord?.id });
        if (!isLeft) navigation.goBack();
      })
      .finally(() => clearTimeout(timer));

    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
    // The route's parameters are replaced after loading.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return { record, isSlow };
}
