/*
 * Works out which workspace members a member field may offer and hands them to `MembersSheet`,
 * which does the choosing. The store's members pass through two filters, one for the system role
 * and one for the field's own settings, and are then sorted by shown name. The footer for inviting
 * someone appears if the caller wants it and the workspace permissions allow it.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getShownName } from '@/model/people/getShownName';
import { filterSystemRole } from '@/model/people/memberChecks';
import { isOfferedByField } from '@/model/reports/memberFieldFilter';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddMemberRow } from '@/ui/members/AddMemberRow';
import { InviteMember } from '@/ui/registers/workspaceParts';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { MembersSheet, type MembersSheetProps } from './MembersSheet';

type Props = Omit<MembersSheetProps, 'members' | 'footer'> & {
  /** The member field, whose settings may restrict the members. */
  fieldStructure: Pick<FieldModel, 'params'>;
  withAddNewUser?: boolean;
};

/**
 * Shared by all renders, as building a collator costs far more than comparing with it. Without a
 * locale argument it sorts by the runtime's default locale.
 */
const collator = new Intl.Collator();

/** Chooses members of the workspace. */
export const UserInputModal = observer(function UserInputModal({
  fieldStructure,
  withAddNewUser = true,
  ...sheet
}: Props) {
  const { members, teams } = useStores().memberStore;
  const { canInviteMember } = useWorkspacePermissions().permissions;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [isInviting, setIsInviting] = useState(false);
  // `filter` returns a new array, so the in-place `sort` leaves the store's list in its own order.
  const offered = useMemo(
    () =>
      filterSystemRole(members)
        .filter((member) => isOfferedByField(fieldStructure, member, teams))
        .sort((a, b) => collator.compare(getShownName(a), getShownName(b))),
    [members, teams, fieldStructure],
  );
  // The row and the dialog are joined by `isInviting`: the row sets it, and the dialog gets the
  // setter so that it can reset it.
  const invitation = (
    <>
      <AddMemberRow color={adaptiveSolutionColor} onPress={() => setIsInviting(true)} />
      <InviteMember isVisible={isInviting} setIsVisible={setIsInviting} />
    </>
  );
  return (
    <MembersSheet
      {...sheet}
      members={offered}
      footer={withAddNewUser && canInviteMember ? invitation : undefined}
    />
  );
});
