import { UserProfileService } from '@/api/UserProfileService';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import type { MemberModel } from '@/model/people/MemberModel';
import { ReportView } from '@/model/reports/ReportView';
import { getInitials } from '@/utils/text';
import { useCurrentSolution } from './useCurrentSolution';
import { useStores } from './useStores';

const avatarSize = { width: 24, height: 24 };

/** Members for the cells, controls and pickers of member fields. */
export function useUserField() {
  const { memberStore, fieldStore, reportStore } = useStores();
  const { reportId, adaptiveSolutionColor } = useCurrentSolution();
  const isSingle = fieldStore.userFieldEntriesAllowed === UserFieldEntriesAllowed.single;

  const getMember = (id: string): MemberModel | undefined =>
    id === CURRENT_MEMBER.id ? CURRENT_MEMBER : memberStore.membersById.get(id);

  return {
    memberId: memberStore.selectedMemberId,
    getSelectedMember: getMember(memberStore.selectedMemberId),
    isKanban: reportStore.getReportView(reportId) === ReportView.kanban,
    isSingle,
    allMembers: memberStore.members,
    allActiveAndInvitedMembers: memberStore.activeAndInvitedMembers,
    allTeams: memberStore.teams,
    color: adaptiveSolutionColor,
    getMember,
    filter: filterMembersByName,
    isSelected: (id: string) => fieldStore.selectedUserFieldValues.includes(id),

    selectMember({ id }: Pick<MemberModel, 'id'>, isSelected: boolean) {
      const selected = fieldStore.selectedUserFieldValues;
      if (isSingle) fieldStore.setSelectedUserFieldValues([id]);
      else if (isSelected) fieldStore.setSelectedUserFieldValues([...selected, id]);
      else fieldStore.setSelectedUserFieldValues(selected.filter((selectedId) => selectedId !== id));
    },

    getMemberData(id: string) {
      const member = getMember(id);
      return {
        profileImage: member?.profileImage?.[0],
        first_name: member?.fullName?.first_name,
        last_name: member?.fullName?.last_name,
        size: avatarSize,
      };
    },

    setSelectedMemberId: memberStore.setSelectedMemberId,
    getCoverData: (coverTemplateId: string | number) => UserProfileService.getCoverImage(coverTemplateId),

    getMemberForUserField(ids: string[] | null | undefined, avatarOnly = false) {
      return (ids ?? []).map((id) => {
        const member = getMember(id);
        const { first_name: firstName, last_name: lastName } = member?.fullName ?? {};
        return {
          email: member ? member.email : '',
          image: member?.profileImage,
          initials: getInitials(firstName, lastName),
          firstName: avatarOnly ? undefined : firstName,
          lastName: avatarOnly ? undefined : lastName,
        };
      });
    },
  };
}
