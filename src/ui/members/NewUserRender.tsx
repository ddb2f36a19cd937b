import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import type { MemberModel } from '@/model/people/MemberModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { UserProfileEmailIcon } from '../icons/icons';
import { RoundBox } from '../lists/RoundBox';
import { SquareBox } from '../lists/SquareBox';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';

type Props = {
  member: MemberModel;
  isEditRecord?: boolean;
  onGrid?: boolean;
  showCheckmark?: boolean;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  pressed: { opacity: 0.6 },
  inRecordOrCell: { marginRight: 15 },
  inPicker: { marginVertical: 8, marginHorizontal: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    maxWidth: 280,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.border.primary,
    backgroundColor: isLightTheme ? Colors.custom3 : 'transparent',
  },
  fullWidth: { maxWidth: '100%' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.progress.backgroundDark,
  },
  address: {
    flexShrink: 1,
    marginLeft: 8,
    marginRight: 12,
    fontWeight: '500',
    color: isLightTheme ? Colors.custom19 : Colors.custom1,
  },
  space: { flex: 1, minWidth: 8 },
}));

/**
 * A member known only by e-mail address, as a chip; in the picker of a member field also as a selectable row.
 */
export const NewUserRender = observer(function NewUserRender({
  member,
  isEditRecord = false,
  onGrid = false,
  showCheckmark = true,
}: Props) {
  const styles = useStyles();
  const { memberSelectionStore } = useStores();
  const { isSingle, selectMember } = memberSelectionStore;
  const { adaptiveSolutionColor } = useCurrentSolution();
  const isSelected = memberSelectionStore.isSelected(member.id);
  const isCompact = onGrid && !isEditRecord;
  const isDisabled = isEditRecord || onGrid;
  const side = isCompact ? 24 : 32;
  const SelectionMark = isSingle ? RoundBox : SquareBox;

  const content = (
    <>
      <View style={[styles.pill, { height: side }, isCompact && styles.fullWidth]}>
        <View style={[styles.circle, { width: side - 2, height: side - 2 }]}>
          <UserProfileEmailIcon size={isCompact ? 12 : 16} fill={Colors.custom20} />
        </View>
        <SmallFont numberOfLines={1} style={[styles.address, { maxWidth: isEditRecord ? 220 : '80%' }]}>
          {member.email?.[0] ?? ''}
        </SmallFont>
      </View>
      {isDisabled ? null : <View style={styles.space} />}
      {member.id && showCheckmark ? (
        <SelectionMark selected={isSelected} color={adaptiveSolutionColor} />
      ) : null}
    </>
  );

  if (isDisabled) return <View style={[styles.row, styles.inRecordOrCell]}>{content}</View>;
  return (
    <Pressable
      accessibilityRole={isSingle ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      onPress={() => selectMember(member, !isSelected)}
      style={({ pressed }) => [styles.row, styles.inPicker, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
});
