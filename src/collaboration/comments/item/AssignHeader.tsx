/*
 * Draws the band that names a comment's assignee or resolver, with a button to resolve or reopen
 * it. AssignHeader chooses the background and hands its props to two parts: AssignMember shows the
 * person, and AssignAction shows the button to those who may use it. Outside the editor a press
 * toggles the state directly. In the editor it first asks what to do with unsaved changes, and
 * toggles only after they are discarded or saved.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { getShownName } from '@/model/people/getShownName';
import { useActionSheet } from '@/platform/useActionSheet';
import { useStores } from '@/stores/useStores';
import { useUserField } from '@/stores/useUserField';
import { withBusy } from '@/stores/withBusy';
import { Touchable } from '@/ui/buttons/Touchable';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallBoldFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { outlastSecondPress } from '@/utils/outlastSecondPress';
import { useComments } from '../useComments';
import { CommentAvatar } from './CommentAvatar';
import { ResolvedMark } from './commentIcons';
import { useMayResolve } from './useCommentRights';

type Props = {
  /** The author's member id. */
  commentCreator: string;
  /** The assignee's member id. */
  assignTo?: string;
  /**
   * The member id of whoever resolved the comment. When set, it takes precedence over the assignee
   * in the label, the picture, the name and the light background, and it turns the button into one
   * that reopens.
   */
  resolvedBy?: string | null;
  commentId: string;
  /** Whether it is in the editor, where unsaved changes are saved or discarded first. */
  isEdit?: boolean;
  /** Resolves to whether the changes were saved. */
  onSave?: () => Promise<boolean>;
  /**
   * Called just before the state is toggled, when the user gives up the changes. It is not
   * awaited.
   */
  onDiscard?: () => void;
};

/**
 * 46 of 255, about 0.18. withAlpha takes the opacity as a fraction, like the 0.08 used for the
 * dark theme.
 */
const ALPHA = 0x2e / 255;

const useStyles = makeStyles(({ colors }) => ({
  band: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16, gap: 12 },
  rounded: { borderTopLeftRadius: 7, borderTopRightRadius: 7 },
  member: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 0 },
  texts: { flex: 1, minWidth: 0 },
  label: { color: colors.texts.mediumGray },
  name: { fontWeight: '600', color: colors.texts.inputText },
}));

/** To whom a comment is assigned, or who has resolved it. */
export const AssignHeader = observer(function AssignHeader(props: Props) {
  const { assignTo = '', resolvedBy, isEdit = false } = props;
  const styles = useStyles();
  const { currentMemberId } = useStores().memberStore;
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const isOwn = assignTo === currentMemberId;

  // The order of the checks sets the precedence. The dark theme has one background for all states.
  // In the light theme, being resolved comes before being one's own, so a resolved comment
  // assigned to the current member gets the green tint and not the solution color.
  const getGround = () => {
    if (!isLightTheme) return withAlpha(theme.colors.main.light, 0.08);
    if (resolvedBy) return withAlpha(Colors.dGreen, ALPHA);
    return isOwn ? withAlpha(adaptiveSolutionColor, ALPHA) : Colors.custom3;
  };

  return (
    <View
      testID="assign-header"
      style={[styles.band, !isEdit && styles.rounded, { backgroundColor: getGround() }]}
    >
      <AssignMember assignTo={assignTo} resolvedBy={resolvedBy} />
      <AssignAction {...props} />
    </View>
  );
});

/**
 * The name is chosen with "||", so an empty resolvedBy falls back to the assignee just as null
 * does. That keeps it in step with the label and the picture, which test the same value for truth.
 */
const AssignMember = observer(function AssignMember({
  assignTo = '',
  resolvedBy,
}: Pick<Props, 'assignTo' | 'resolvedBy'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { getMember } = useUserField();
  return (
    <View style={styles.member}>
      {resolvedBy ? <ResolvedMark /> : <CommentAvatar memberId={assignTo} size={20} />}
      <View style={styles.texts}>
        <ExtraSmallFont style={styles.label}>
          {t(resolvedBy ? 'comments.assign.resolved-by' : 'comments.assign.assigned-to')}
        </ExtraSmallFont>
        <SmallFont numberOfLines={1} style={styles.name}>
          {getShownName(getMember(resolvedBy || assignTo))}
        </SmallFont>
      </View>
    </View>
  );
});

const AssignAction = observer(function AssignAction({
  commentCreator,
  assignTo = '',
  resolvedBy,
  commentId,
  isEdit = false,
  onSave,
  onDiscard,
}: Props) {
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const { showActionSheetWithOptions } = useActionSheet();
  const { resolveComment } = useComments();
  const mayResolve = useMayResolve(commentCreator, assignTo);
  // This return has to stay below the hooks: the right can change between renders, and React needs
  // the same hooks to run each time.
  if (!mayResolve) return null;

  // An unset resolvedBy gives true, which resolves the comment, and a set one gives false, which
  // reopens it.
  const toggle = () =>
    void withBusy(() => outlastSecondPress(resolveComment(commentId, !resolvedBy)), { commentId });
  // The indexes below follow the order of the options: 0 discards, 1 saves and 2 cancels. A new
  // option has to be matched in the button indexes and in the callback.
  const askFirst = () =>
    showActionSheetWithOptions(
      {
        title: t('comments.assign.alert-title'),
        message: t('comments.assign.alert-description'),
        options: [t('comments.assign.alert-discard'), t('comments.assign.alert-save'), t('common.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 2,
      },
      async (index) => {
        // Discarding toggles at once. Saving toggles only if onSave resolves to true, so after a
        // failed save, or without an onSave, the comment keeps its state. Cancelling does neither.
        if (index === 0) {
          onDiscard?.();
          toggle();
        } else if (index === 1 && (await onSave?.())) {
          // Not earlier: both responses have the whole comment, and the later one would undo the other.
          toggle();
        }
      },
    );

  return (
    <Touchable testID="assign-action" hitSlop={12} onPress={isEdit ? askFirst : toggle}>
      <SmallBoldFont style={{ color: solutionTextColor }}>
        {t(resolvedBy ? 'comments.assign.assign-reopen' : 'comments.assign.assign-resolved')}
      </SmallBoldFont>
    </Touchable>
  );
});
