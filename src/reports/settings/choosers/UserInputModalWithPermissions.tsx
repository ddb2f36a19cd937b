/*
 * Narrows the active and invited members to those selectable under the current solution's
 * permissions, taking teams into account, and leaves the choosing to `MembersSheet`. No footer is
 * passed, so this sheet has no row for inviting.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { getSelectableMembers } from '@/stores/memberPermissions';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { MembersSheet, type MembersSheetProps } from './MembersSheet';

/** Chooses among the members with access to the current solution. */
export const UserInputModalWithPermissions = observer(function UserInputModalWithPermissions(
  props: Omit<MembersSheetProps, 'members' | 'footer'>,
) {
  const { activeAndInvitedMembers, teams } = useStores().memberStore;
  const { permissions } = useCurrentSolution().currentSolution;
  const members = useMemo(
    () => getSelectableMembers(activeAndInvitedMembers, teams, permissions),
    [activeAndInvitedMembers, teams, permissions],
  );
  // `members` comes after the spread so that the computed list wins over a prop of the same name.
  return <MembersSheet {...props} members={members} />;
});
