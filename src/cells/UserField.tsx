/*
 * Draws the members in a user field as a row of chips, or a placeholder when there are none. The
 * value is flattened to ids, narrowed by useActiveMembers and resolved through useUserField, whose
 * results are matched back to the ids by position. Board cards and the record form get spaced
 * chips; elsewhere they sit closer together.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { flatList, plainText } from '@/fields/readValue';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';
import { useUserField } from '@/stores/useUserField';
import { GrowingList } from '@/ui/lists/GrowingList';
import { AvatarPlaceholder } from '@/ui/members/avatars';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { Member } from '@/ui/members/Member';
import { NewUserRender } from '@/ui/members/NewUserRender';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useActiveMembers } from './parts/useActiveMembers';
import { useIsOnBoard } from './parts/useIsOnBoard';

type Props = FieldCellProps & {
  /** The cell is part of the record form, where chips can wrap to several lines. */
  isEditRecord?: boolean;
  size?: AvatarSize;
};

/**
 * In a chip's style list, overlapping follows spaced, so its right margin of -10 replaces the 6
 * and a chip without a first name is partly covered by the next.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', overflow: 'hidden' },
  // Compensates for the border of the first chip, to keep it aligned.
  ofSpaced: { marginLeft: -2 },
  wrapping: { flexWrap: 'wrap', rowGap: 4 },
  chip: { flexShrink: 0, maxWidth: '100%', marginRight: 4, borderRadius: 22 },
  spaced: { borderWidth: 2, borderColor: 'transparent', marginRight: 6 },
  overlapping: { marginRight: -10 },
  member: { backgroundColor: isLightTheme ? colors.main.light : colors.container.fieldBackground },
}));

export const UserField = observer(function UserField({
  fieldValue,
  params,
  isEditRecord = false,
  size = AvatarSize.s,
  ...views
}: Props) {
  const styles = useStyles();
  const { getMember, getMemberForUserField } = useUserField();
  // The hook stands first because || would skip it when isEditRecord is true, and React needs the
  // same hooks to run on every render.
  const isSpaced = useIsOnBoard() || isEditRecord;
  const isImageOnly = params?.display_format === UserFieldDisplayFormat.avatarOnly;
  const ids = useActiveMembers(flatList(fieldValue).map(plainText));

  const isEmpty = ids.length === 0;
  if (isEmpty && !views.EmptyViewComponent) {
    return isEditRecord ? null : <AvatarPlaceholder size={size} />;
  }
  return (
    <CellFrame {...views} isEmpty={isEmpty}>
      <View style={[styles.row, isSpaced && styles.ofSpaced, isEditRecord && styles.wrapping]}>
        <GrowingList>
          {getMemberForUserField(ids, isImageOnly).map(({ firstName, lastName, initials, image }, index) => {
            // This relies on getMemberForUserField returning one entry per id in the same order;
            // otherwise the key and the member would belong to another chip.
            const id = ids[index] ?? '';
            const member = getMember(id);
            // Without a name, a member that was found is drawn by NewUserRender, unless only
            // avatars are wanted.
            const hasName = Boolean(firstName || lastName);
            // The first chip keeps the flexShrink of 0 from its base style. The second gets 100,
            // the third 10,000, the fourth 1,000,000, and from the fifth on it stays at
            // 100,000,000.
            return (
              <View
                key={id}
                style={[
                  styles.chip,
                  // In a narrow cell, the last names shrink first, so that every avatar stays visible.
                  index > 0 && { flexShrink: 100 ** Math.min(index, 4), minWidth: size },
                  isSpaced && styles.spaced,
                  isSpaced && !firstName && styles.overlapping,
                ]}
              >
                {member && !hasName && !isImageOnly ? (
                  <NewUserRender member={member} onGrid isEditRecord={isEditRecord} showCheckmark={false} />
                ) : (
                  <Member
                    onGrid
                    shouldShowName={hasName}
                    shouldAddBorder={isImageOnly}
                    avatarSize={size}
                    // Transparent, so that the highlighting colour of the row is visible.
                    backgroundColor={isSpaced ? styles.member.backgroundColor : 'transparent'}
                    profileImage={image?.[0]}
                    initials={initials}
                    firstName={firstName}
                    lastName={lastName}
                  />
                )}
              </View>
            );
          })}
        </GrowingList>
      </View>
    </CellFrame>
  );
});
