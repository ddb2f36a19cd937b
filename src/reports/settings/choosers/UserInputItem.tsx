/*
 * Draws a member either as a bare chip or as a selectable row around that same chip. The row
 * reports a press with the member's id, and for the current member it also carries an info icon
 * with a tooltip. No selection is held here: whether the row is checked is worked out on each
 * render from the ids the caller passes, so a press shows as selected once the caller passes a new
 * list.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { getShownName } from '@/model/people/getShownName';
import type { MemberModel } from '@/model/people/MemberModel';
import { CustomTooltip } from '@/ui/feedback/CustomTooltip';
import { InfoCircle } from '@/ui/icons/icons';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { RenderMember } from '@/ui/members/RenderMember';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { ChooserRow } from './ChooserRow';

type Props = {
  member: MemberModel;
  /** Receives the member's id. */
  onPress?: (id: string) => void;
  /**
   * Searched for the member's id. When left out it defaults to an empty list, so the row is drawn
   * as not selected.
   */
  selectedMemberIds?: readonly string[];
  /** The colour of the name. */
  color?: string;
  /** Only the chip: without a check mark and an explanation. */
  isPreview?: boolean;
  isSingleSelect?: boolean;
  nameStyles?: StyleProp<TextStyle>;
  /**
   * Goes to the chip in a preview and to the row otherwise, so it styles the outermost element in
   * both forms.
   */
  containerStyles?: StyleProp<ViewStyle>;
  backgroundColor?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  member: { flexShrink: 1, alignItems: 'flex-start' },
  // Keeps the explanation beside the check mark, away from where the row is pressed.
  memberInRow: { flexGrow: 1 },
  hint: { padding: 8 },
  hintText: { color: colors.texts.regular },
}));

/** A member in a list to choose from. */
export const UserInputItem = observer(function UserInputItem({
  member,
  onPress,
  selectedMemberIds = [],
  color,
  isPreview = false,
  isSingleSelect = false,
  nameStyles,
  containerStyles,
  backgroundColor,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const chip = (
    <View style={[styles.member, isPreview ? containerStyles : styles.memberInRow]}>
      <RenderMember member={member} color={color} nameStyles={nameStyles} backgroundColor={backgroundColor} />
    </View>
  );
  // Has to stay below the hooks: React needs the same hooks to run on each render, even if
  // `isPreview` changes for a mounted item.
  if (isPreview) return chip;
  const hint = t('filter.current-user-hint');
  // Without an `onPress` from the caller the row gets undefined instead of a function that does
  // nothing, so `ChooserRow` can tell the two cases apart.
  return (
    <ChooserRow
      testID="member-button"
      label={getShownName(member)}
      isSelected={selectedMemberIds.includes(member.id)}
      isSingleSelect={isSingleSelect}
      color={adaptiveSolutionColor}
      style={containerStyles}
      onPress={onPress && (() => onPress(member.id))}
    >
      {chip}
      {member.id === CURRENT_MEMBER.id ? (
        <CustomTooltip content={<MediumFont style={styles.hintText}>{hint}</MediumFont>}>
          <View {...namedDrawing(hint)} style={styles.hint}>
            <InfoCircle size={15} fill={adaptiveSolutionColor} />
          </View>
        </CustomTooltip>
      ) : null}
    </ChooserRow>
  );
});
