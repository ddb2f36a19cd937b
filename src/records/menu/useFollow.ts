/*
 * Tells whether the current member follows the open record, and toggles that. The list of
 * followers is read from the menu's form. Once the request has succeeded, the new list is written
 * to the form, the solution's records and the bulk record, so that these copies agree.
 */
import { FollowAction, RecordService } from '@/api/RecordService';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { changeRecord } from '@/stores/changeRecord';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';

/** Whether the member follows the open record, and how to toggle that. */
export function useFollow() {
  const { memberStore, recordStore, solutionRecordsStore } = useStores();
  const { form } = useParams('recordMenuModal');
  const { currentMemberId } = memberStore;
  const followers = form.record.followed_by ?? [];
  const isFollowed = () => followers.includes(currentMemberId);

  return {
    /** False while the members are loading: nobody knows yet who this one is. */
    canFollow: currentMemberId !== '',
    isFollowed,
    follow: (record: RecordModel | undefined) =>
      withBusy(
        async () => {
          if (!record) return;
          // The member is taken out before being put in front, so the id is never added twice. For
          // member a, [a, b] becomes [b], and [b] becomes [a, b].
          const others = followers.filter((id) => id !== currentMemberId);
          const followedBy = isFollowed() ? others : [currentMemberId, ...others];
          const action = isFollowed() ? FollowAction.unfollow : FollowAction.follow;
          // Awaited before the local changes: if it rejects, the steps below do not run and the
          // old list stays.
          await changeRecord(record.id, () => RecordService.follow(record.id, record.application_id, action));
          form.setStoredValues({ followed_by: followedBy });
          solutionRecordsStore.updateRecordsValues(record.application_id, {
            id: record.id,
            followed_by: followedBy,
          });
          const bulkRecord = recordStore.bulkRecords.get(record.id);
          // A record that is not among the bulk records is not added to them.
          if (bulkRecord) recordStore.setBulkRecord({ ...bulkRecord, followed_by: followedBy });
        },
        { recordId: record?.id },
      ),
  };
}
