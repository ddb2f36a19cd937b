/*
 * Renders the menu of the open record: follow, star, share, change the fields and delete. What the
 * items show comes from hooks, and presses are handed to the functions that these hooks return.
 * Follow, star and share are rendered in every case, while the last two depend on permissions. The
 * component is a MobX observer, so it renders again when observable data that it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { RecordModel } from '@/model/records/RecordModel';
import { ModalScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { withBusy } from '@/stores/withBusy';
import { useFavoriteRecord } from '@/ui/favorites/useFavoriteRecord';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import {
  ExportIcon,
  FavoriteAddIcon,
  FavoriteRemoveIcon,
  RemoveIcon,
  Sliders,
  SubscribeIcon,
  UnsubscribeIcon,
} from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useShare } from '@/ui/records/useShare';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useDeleteRecord } from './useDeleteRecord';
import { useFollow } from './useFollow';

/**
 * The margin adds to the gap of the list, so the delete item stands 32 + 4 = 36 below the item
 * before it.
 */
const useStyles = makeStyles(() => ({
  list: { padding: 16, gap: 4 },
  delete: { marginTop: 32 },
}));

/** The menu items of the open record. */
export const ActionList = observer(function ActionList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentRecord } = useRecordModalData();
  const { isScreenMode } = useCurrentSolution();
  const openSheet = useOpenSheet();
  // Changing the fields needs canEditSolution and screen mode together; deleting needs
  // canEditRecord alone.
  const { permissions } = useWorkspacePermissions(currentRecord);
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { canFollow, isFollowed, follow } = useFollow();
  const { isRecordFavorite, addOrRemoveRecordFavorite } = useFavoriteRecord();
  const { shareRecord } = useShare(currentRecord?.id);
  const deleteRecord = useDeleteRecord();
  // Handed on unchanged to the sheet for modifying fields, so that it works with the same form as
  // this menu.
  const params = useParams('recordMenuModal');
  // isFollowed is a function and has to be called, since the function itself would count as true
  // each time. isRecordFavorite is a plain value.
  const FollowIcon = isFollowed() ? UnsubscribeIcon : SubscribeIcon;
  const StarIcon = isRecordFavorite ? FavoriteRemoveIcon : FavoriteAddIcon;

  // Items that lack a permission are left out, whereas the follow item stays visible and is only
  // disabled while the current member is unknown.
  return (
    <View style={styles.list}>
      <ActionListItem
        isDisabled={!canFollow}
        item={{
          title: t(isFollowed() ? 'solutions.record.unfollow-record' : 'solutions.record.follow-record'),
          icon: <FollowIcon fill={color} />,
          // The cast does not guarantee a record: follow checks for a missing one itself and then
          // sends nothing.
          onPress: () => void follow(currentRecord as RecordModel),
        }}
      />
      <ActionListItem
        item={{
          title: t(
            isRecordFavorite ? 'solutions.record.remove-from-starred' : 'solutions.record.add-to-starred',
          ),
          icon: <StarIcon fill={color} />,
          // The function is passed without being called, because withBusy has to run it.
          onPress: () => void withBusy(addOrRemoveRecordFavorite, { recordId: currentRecord?.id }),
        }}
      />
      <ActionListItem
        item={{
          title: t('solutions.edit.share'),
          icon: <ExportIcon fill={color} />,
          onPress: () => void shareRecord(),
        }}
      />
      {permissions.canEditSolution && isScreenMode ? (
        <ActionListItem
          item={{
            title: t('solutions.record.modify-fields'),
            icon: <Sliders fill={color} />,
            onPress: () => openSheet(ModalScreens.modifyFields, params),
          }}
          rightComponent={<ArrowRight />}
        />
      ) : null}
      {permissions.canEditRecord ? (
        <ActionListItem
          style={styles.delete}
          item={{
            title: t('solutions.record.delete-record'),
            icon: <RemoveIcon fill={Colors.custom10} />,
            activeColor: Colors.custom10,
            onPress: deleteRecord,
          }}
        />
      ) : null}
    </View>
  );
});
