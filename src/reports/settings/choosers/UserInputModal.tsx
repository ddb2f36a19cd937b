import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { getShownName } from '@/model/people/getShownName';
import { filterSystemRole } from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { isOfferedByField } from '@/model/reports/memberFieldFilter';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { ThinDivider } from '@/ui/lists/dividers';
import { AddMemberRow } from '@/ui/members/AddMemberRow';
import { InviteMember } from '@/ui/registers/workspaceParts';
import { ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { UserInputItem } from './UserInputItem';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  onDonePress: () => void;
  selectedMemberIds: readonly string[];
  /** Receives the id of the pressed member. */
  selectMember: (id: string) => void;
  /** The member field, whose settings may restrict the members. */
  fieldStructure: Pick<FieldModel, 'params'>;
  isSingleSelect: boolean;
  /** Offers the placeholder for the signed-in member. */
  withCurrentUser?: boolean;
  withAddNewUser?: boolean;
};

const collator = new Intl.Collator();
const keyOf = ({ id }: MemberModel) => id;

/** Chooses members of the workspace. */
export const UserInputModal = observer(function UserInputModal({
  isVisible,
  onClose,
  onDonePress,
  selectedMemberIds,
  selectMember,
  fieldStructure,
  isSingleSelect,
  withCurrentUser = false,
  withAddNewUser = true,
}: Props) {
  const { t } = useTranslation();
  const { members, teams } = useStores().memberStore;
  const { canInviteMember } = useWorkspacePermissions().permissions;
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const [isInviting, setIsInviting] = useState(false);
  const offered = useMemo(
    () =>
      filterSystemRole(members)
        .filter((member) => isOfferedByField(fieldStructure, member, teams))
        .sort((a, b) => collator.compare(getShownName(a), getShownName(b))),
    [members, teams, fieldStructure],
  );

  const renderMember = (member: MemberModel) => (
    <UserInputItem
      member={member}
      onPress={selectMember}
      selectedMemberIds={selectedMemberIds}
      isSingleSelect={isSingleSelect}
      color={theme.colors.texts.regular}
    />
  );
  const invitation = (
    <>
      <AddMemberRow color={adaptiveSolutionColor} onPress={() => setIsInviting(true)} />
      <InviteMember isVisible={isInviting} setIsVisible={setIsInviting} />
    </>
  );
  return (
    <ChooserSheet
      testID="user-input-modal"
      isVisible={isVisible}
      title={t('filter.assign-to')}
      items={offered}
      keyOf={keyOf}
      find={filterMembersByName}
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
      footer={withAddNewUser && canInviteMember ? invitation : undefined}
      onClose={onClose}
      onDone={onDonePress}
    />
  );
});
