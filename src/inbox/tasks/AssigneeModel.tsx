import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { getShownName } from '@/model/people/getShownName';
import { checkIsActive, checkIsSystemMember, sortMembers } from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { ChooserLoader } from '@/ui/sheets/ChooserSheet';
import { useSearch } from '@/utils/useSearch';
import { AssigneeChip } from './AssigneeChip';
import { LARGEST_LIST_WITHOUT_SEARCH } from './searchLimit';
import { ValuePicker } from './ValuePicker';

/** The members who can be given a task. */
function filteredMembers(members: readonly MemberModel[]): MemberModel[] {
  return sortMembers(
    members.filter(
      (member) =>
        checkIsActive(member) &&
        member.status?.value === MemberStatuses.active &&
        member.fullName?.first_name &&
        member.fullName.last_name &&
        !checkIsSystemMember(member.role),
    ),
  );
}

export const AssigneeModel = observer(function AssigneeModel() {
  const { t } = useTranslation();
  const { value, onChange } = useParams('assignee');
  const { isMembersFetching, members } = useStores().memberStore;
  useEffect(renewPeople, []);
  const offered = useMemo(() => filteredMembers(members), [members]);
  const [found, query, setQuery] = useSearch(offered, '', undefined, filterMembersByName);
  const choices = found.map((member) => ({
    value: member.id,
    title: getShownName(member),
    face: <AssigneeChip member={member} />,
  }));
  return (
    <ValuePicker
      title={t('my-work.task-modal.fields.assigned_to')}
      choices={choices}
      value={value}
      onChange={onChange}
      placeholder={isMembersFetching ? <ChooserLoader /> : undefined}
      search={members.length > LARGEST_LIST_WITHOUT_SEARCH ? { query, setQuery } : undefined}
    />
  );
});
