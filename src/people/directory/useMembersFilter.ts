import { computed } from 'mobx';
import { useMemo, useState } from 'react';
import { MemberService } from '@/api/MemberService';
import { sanitizeMember } from '@/api/sanitizeUserData';
import { getAllMembers } from '@/live/getAllMembers';
import { renewTeams } from '@/live/loadTeams';
import { shownDepartment } from '@/model/people/departments';
import { checkIsSystemMember, hasLeft } from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { toggleValue } from '@/utils/lists';
import { useSearch } from '@/utils/useSearch';
import { getGrouping, type MembersFilter } from './memberGroupings';
import { alphabeticalSort, membersFilter } from './memberTexts';

async function loadDirectory(): Promise<MemberModel[]> {
  const records = await MemberService.getMembersDirectoryList();
  const members = records.map((record) => {
    const member = sanitizeMember(record);
    return { ...member, department: shownDepartment(member.department ?? '') };
  });
  return alphabeticalSort(members.filter((member) => !hasLeft(member) && !checkIsSystemMember(member.role)));
}

/** The sections that the member has opened or closed: among all members, and in a search. */
const noneToggled: Record<'all' | 'found', string[]> = { all: [], found: [] };

/** The members of the directory: searched, and in the sections of the chosen grouping. */
export function useMembersFilter() {
  const { memberStore } = useStores();
  const [members, setMembers] = useState<MemberModel[]>([]);
  const [selectedFilter, setSelectedFilter] = useState<MembersFilter>('all');
  const [toggled, setToggled] = useState(noneToggled);
  // Loaded again when somebody was invited; until then the old list stays.
  const { isLoading, hasFailed, retry } = useLoad(
    String(memberStore.members.length),
    loadDirectory,
    (loaded) => {
      setMembers(loaded);
      // A press opens a profile, which shows the members and teams of the store.
      void getAllMembers();
      renewTeams();
    },
  );
  const [found, search, setSearch] = useSearch(members, '', undefined, membersFilter);

  // Computed, because some groupings read the store: those follow it, the others are not built again.
  const sections = useMemo(
    () => computed(() => getGrouping(selectedFilter).getSections(found, memberStore)),
    [selectedFilter, found, memberStore],
  ).get();

  const shown = search.trim() ? 'found' : 'all';
  const openSections = useMemo(() => {
    // Members without a value start closed, except in a search: "Empty" alone would read as if nobody had been found.
    const isOpen = (title: string) => (title !== '' || shown === 'found') !== toggled[shown].includes(title);
    return new Set(sections.map(({ section }) => section).filter(isOpen));
  }, [sections, toggled, shown]);

  return {
    // The search delivers the members shortly after they have arrived.
    isLoading: found.length === 0 && !search && (isLoading || members.length > 0),
    hasFailed: hasFailed && members.length === 0,
    retry,
    search,
    setSearch,
    isNotFound: found.length === 0,
    sections,
    selectedFilter,
    setFilter(filter: MembersFilter) {
      setToggled(noneToggled);
      setSelectedFilter(filter);
    },
    openSections,
    toggleSection: (title: string) =>
      setToggled((held) => ({ ...held, [shown]: toggleValue(held[shown], title) })),
  };
}
