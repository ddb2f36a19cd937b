/*
 * Offers the actions for one comment in a sheet, depending on its type, its replies and the user's
 * rights. Sharing and editing open something else, so they go through closeBefore: it puts the
 * action into a ref and starts the closing, and the wrapper runs the action once the sheet is
 * hidden. Resolving closes the sheet first and then sends its request, while deleting keeps the
 * sheet until the request has succeeded.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { View } from 'react-native';
import { CommentService } from '@/api/CommentService';
import { useTranslation } from '@/i18n/useTranslation';
import { type CommentModel, CommentType } from '@/model/records/CommentModel';
import { useParams } from '@/navigation/useParams';
import { useActionSheet } from '@/platform/useActionSheet';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { CircleCheckmarkIcon, ExportIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { useShare } from '@/ui/records/useShare';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useComments } from '../useComments';
import { EditIcon } from './commentIcons';
import { useMayComment, useMayManage } from './useCommentRights';

type MenuProps = {
  item: CommentModel;
  /** Whether it is a reply in a thread. */
  isReply: boolean;
  /**
   * Only starts the closing. The owner has to keep the menu mounted until onHidden, or an action
   * waiting for the end of the animation would not run.
   */
  onClose: () => void;
};

type Props = MenuProps & {
  isVisible: boolean;
  /** Called after the closing animation. */
  onHidden: () => void;
};

const useStyles = makeStyles(() => ({ list: { padding: 16, gap: 4 } }));

/** The menu of a comment or reply. */
export function ActionMenuModal({ isVisible, onHidden, ...menu }: Props) {
  // Another sheet can only open when this one is gone.
  const next = useRef<() => void>(undefined);
  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={menu.onClose}
      isDefaultPaddings={false}
      onModalHide={() => {
        // The owner may unmount the menu in onHidden. The waiting action still runs, because this
        // callback holds the ref. After a plain close the ref is empty and nothing follows.
        onHidden();
        next.current?.();
      }}
    >
      <ActionMenu
        {...menu}
        closeBefore={(action) => {
          // The action is stored before the closing starts, so it is there whenever the hide
          // callback comes.
          next.current = action;
          menu.onClose();
        }}
      />
    </ModalWrapper>
  );
}

const ActionMenu = observer(function ActionMenu({
  item,
  isReply,
  onClose,
  closeBefore,
}: MenuProps & { closeBefore: (action: () => void) => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { commentStore } = useStores();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const { showActionSheetWithOptions } = useActionSheet();
  const { resolveComment } = useComments();
  const { shareComment } = useShare(item.record, item.id);
  const mayManage = useMayManage(item);
  // Authors may have another access level by now.
  const mayChange = useMayComment() && mayManage;
  const navigation = useNavigation();
  const { comment: openThread } = useParams('Threads');
  // An email can be shared and, with the right to change it, deleted. The entries for resolving
  // and editing are left out for it, even for those who may manage it.
  const isEmail = item.type === CommentType.Email;
  const isResolved = Boolean(item.resolved_by);
  const ids = { commentId: item.id };

  const getTitle = () => {
    if (isEmail) return t('comments.emails');
    return t(isReply ? 'comments.replies-title' : 'comments.comments');
  };
  const getDeleteLabel = () => {
    if (isEmail) return t('comments.action-menu.delete-email');
    return t(isReply ? 'comments.action-menu.delete-reply' : 'comments.action-menu.delete');
  };

  const edit = () => {
    // The comment is chosen before the editor appears, because useCommentDraft takes its draft
    // from editComment and would begin a new comment without it.
    commentStore.setEditComment(item.id, isReply);
    commentStore.setEditModalVisible(true);
  };
  // Missing replies count as 0. The number decides two things: with 2 replies, the question before
  // deleting mentions them, and the entry for editing is gone.
  const repliesCount = item.replies?.length ?? 0;
  const remove = () =>
    showActionSheetWithOptions(
      {
        // They are deleted too.
        message: repliesCount > 0 ? t('comments.replies', { count: repliesCount }) : undefined,
        options: [getDeleteLabel(), t('common.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      async (index) => {
        // Index 0 is the delete button, the first of the options. Any other answer leaves the
        // comment and the menu as they are.
        if (index !== 0) return;
        await withBusy(async () => {
          // The order matters: if the request fails, the lines below are skipped, so the comment
          // stays in the store and the menu stays open for another attempt.
          await CommentService.deleteComment(item.id);
          commentStore.deleteComment(item.id);
          onClose();
          // The thread of a deleted comment has nothing left to show. The user may have moved on
          // during the request, and without the check for focus, going back could then close a
          // different screen.
          if (openThread?.id === item.id && navigation.isFocused()) navigation.goBack();
        }, ids);
      },
    );

  return (
    <>
      <ModalHeader
        hasTopBar
        title={getTitle()}
        leftComponent="none"
        rightComponent="close"
        onClose={onClose}
      />
      <ThinDivider />
      <View style={styles.list}>
        {!isEmail && mayManage && !isReply ? (
          <ActionListItem
            item={{
              title: t(
                isResolved ? 'comments.assign.assign-reopen-comment' : 'comments.assign.assign-resolved',
              ),
              icon: <CircleCheckmarkIcon fill={color} />,
              onPress: () => {
                onClose();
                // The direction comes from the state at the time of rendering: a resolved comment
                // is sent false, which reopens it, and an open one is sent true.
                void withBusy(() => resolveComment(item.id, !isResolved), ids);
              },
            }}
          />
        ) : null}
        <ActionListItem
          item={{
            title: t('comments.action-menu.share'),
            icon: <ExportIcon fill={color} />,
            onPress: () => closeBefore(() => void shareComment()),
          }}
        />
        {!isEmail && mayChange && repliesCount === 0 ? (
          <ActionListItem
            item={{
              title: t(isReply ? 'comments.edit-reply' : 'comments.edit-comment'),
              icon: <EditIcon fill={color} />,
              onPress: () => closeBefore(edit),
            }}
          />
        ) : null}
        {mayChange ? (
          <ActionListItem
            item={{
              title: getDeleteLabel(),
              icon: <RemoveIcon fill={theme.colors.main.error} />,
              activeColor: theme.colors.main.error,
              onPress: remove,
            }}
          />
        ) : null}
      </View>
    </>
  );
});
