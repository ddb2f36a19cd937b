/*
 * Lists members in a searchable sheet and passes presses on to the parent, which owns the
 * selection and decides what `Done` does. The rows combine the members offered with those already
 * selected, and opening the sheet asks for fresh people data.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useMemo } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { getShownName } from '@/model/people/getShownName';
import type { MemberModel } from '@/model/people/MemberModel';
import { useStores } from '@/stores/useStores';
import { ThinDivider } from '@/ui/lists/dividers';
import { ChooserLoader, ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { useTheme } from '@/ui/theme/useTheme';
import { filterMap } from '@/utils/lists';
import { UserInputItem } from './UserInputItem';

export type MembersSheetProps = {
  isVisible: boolean;
  onClose: () => void;
  onDonePress: () => void;
  members: MemberModel[];
  /**
   * Both marks rows and adds rows, see `listed`.
   */
  selectedMemberIds: readonly string[];
  /** Receives the id of the pressed member. */
  selectMember: (id: string) => void;
  isSingleSelect: boolean;
  /** Offers the placeholder for the signed-in member. */
  withCurrentUser?: boolean;
  footer?: ReactNode;
};

/**
 * Defined outside the component, so it is the same function on every render.
 */
const keyOf = ({ id }: MemberModel) => id;

/** Chooses among the given members. */
export const MembersSheet = observer(function MembersSheet({
  isVisible,
  onClose,
  onDonePress,
  members,
  selectedMemberIds,
  selectMember,
  isSingleSelect,
  withCurrentUser = false,
  footer,
}: MembersSheetProps) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { isMembersFetching, membersById } = useStores().memberStore;
  // Who is selected can be taken out, also when the field offers them no more. Last, because their row disappears then.
  const listed = useMemo(() => {
    // Ids are looked up in the store, as `members` may lack them.
    const selected = filterMap(selectedMemberIds, (id) => membersById.get(id));
    // The Set removes duplicates by object identity and keeps the first position. With A and B
    // offered, and B and C selected, the list is A, B, C.
    return [...new Set([...members, ...selected])];
  }, [members, membersById, selectedMemberIds]);
  // Runs on each change to visible and not on closing, so a sheet that stays mounted renews the
  // people at every opening.
  useEffect(() => {
    if (isVisible) renewPeople();
  }, [isVisible]);
  // Shared by the list and the first row, so the placeholder for the signed-in member is marked
  // and pressed like any other.
  const renderMember = (member: MemberModel) => (
    <UserInputItem
      member={member}
      onPress={selectMember}
      selectedMemberIds={selectedMemberIds}
      isSingleSelect={isSingleSelect}
      color={colors.texts.regular}
    />
  );
  // The loader stands in only while there is no member to offer. A renewal with members at hand
  // leaves the rows in place.
  return (
    <ChooserSheet
      testID="user-input-modal"
      isVisible={isVisible}
      title={t('filter.assign-to')}
      items={listed}
      keyOf={keyOf}
      nameOf={getShownName}
      hasSearch
      firstRow={
        withCurrentUser ? (
          <>
            {renderMember(CURRENT_MEMBER)}
            <ThinDivider />
          </>
        ) : undefined
      }
      renderItem={renderMember}
      placeholder={isMembersFetching && members.length === 0 ? <ChooserLoader /> : undefined}
      footer={footer}
      selection={selectedMemberIds}
      onClose={onClose}
      onDone={onDonePress}
    />
  );
});
