/*
 * Defines each way the directory can be grouped: its title, its kind of headers and how members
 * become sections. Most groupings go through groupMembers, which collects members under keys,
 * sorts the keys and only then turns them into titles, so the order can follow a date or a code
 * that is not shown. An empty key or title stands for a missing value. Members are expected
 * already sorted, as the order within a section is taken over from the input.
 */
import { dateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock, getDateWithoutTime } from '@/fields/dates/timeZone';
import { i18n } from '@/i18n/i18n';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { MemberType } from '@/model/people/MemberType';
import { TEAM_NAME_EVERYONE, TeamStatuses } from '@/model/people/TeamModel';
import type { MemberStore } from '@/stores/MemberStore';
import { lookUp } from '@/utils/lookUp';

/**
 * Titles need not be unique: two keys may share one, as the roles 0 and guest do.
 */
export interface MemberSection {
  /** The title, by which sections open and close; empty for members without a value. */
  section: string;
  data: MemberModel[];
}

/**
 * Names just the parts of the store the groupings read, so a plain object will do in tests.
 */
type People = Pick<MemberStore, 'onlineMemberIds' | 'teams'> & {
  membersById: ReadonlyMap<string, MemberModel>;
};

interface Grouping {
  /** A translation key. */
  title: string;
  /** Whether the sections have headers, and whether these open and close them. */
  headers: 'none' | 'plain' | 'toggles';
  getSections: (members: MemberModel[], people: People) => MemberSection[];
}

type Compare = (a: string, b: string) => number;

/**
 * Made once and reused, since creating a collator is far dearer than comparing with it.
 */
const collator = new Intl.Collator();

/**
 * compare sees only two non-empty texts. For '' and 'x' the result is 0 - 1 = -1, so '' comes
 * first; two empty texts give 0.
 */
const emptyFirst =
  (compare: Compare): Compare =>
  (a, b) =>
    a && b ? compare(a, b) : Number(Boolean(a)) - Number(Boolean(b));

/**
 * The reverse: for '' and 'x' it is 1 - 0 = 1, so the section without a value ends the list.
 */
const emptyLast =
  (compare: Compare): Compare =>
  (a, b) =>
    a && b ? compare(a, b) : Number(!a) - Number(!b);

/**
 * Capitals come before small letters, so "Zeta" precedes "constructor". Dates written year first,
 * or month before day, fall into calendar order.
 */
const byCode: Compare = (a, b) => (a === b ? 0 : a < b ? -1 : 1);
const sortByTitles = emptyFirst((a, b) => collator.compare(a.toLowerCase(), b.toLowerCase()));

/**
 * Keys are compared and titles shown; compare gets keys, not titles.
 */
interface Grouped {
  /** Several, if a member is in several sections. */
  getKeys: (member: MemberModel) => readonly string[];
  compare: Compare;
  getTitle?: (key: string) => string;
}

/** The sections of members by a key; the members of each keep their order. */
function groupMembers(
  members: MemberModel[],
  { getKeys, compare, getTitle = (key) => key }: Grouped,
): MemberSection[] {
  // A Map takes any text as a key, even "constructor", which a plain object would already find on
  // its prototype.
  const groups = new Map<string, MemberModel[]>();
  for (const member of members) {
    // No keys leave the member out of the directory, and a repeated key would list it twice in one
    // section.
    for (const key of getKeys(member)) {
      const group = groups.get(key);
      if (group) group.push(member);
      else groups.set(key, [member]);
    }
  }
  return [...groups.keys()].sort(compare).map((key) => ({ section: getTitle(key), data: groups.get(key)! }));
}

const groupByText = (getText: (member: MemberModel) => string | undefined, compare = sortByTitles) =>
  function getSections(members: MemberModel[]) {
    return groupMembers(members, { getKeys: (member) => [getText(member) || ''], compare });
  };

/** Days are stored at midnight UTC. */
const getDay = (date: string | null | undefined) => (date ? getDateWithoutTime(date) : '');

/** Translated when the sections are built, in the language of the moment. */
const translated = (keys: Record<string, string | undefined>) => (key: string) => {
  const title = lookUp(keys, key);
  return title ? i18n.t(`member-directory.${title}`) : '';
};

/**
 * Role 0 stands for a missing or unreadable role and is titled as a guest, yet remains a section
 * of its own.
 */
const roleTitles = translated({
  0: 'member-roles.guest',
  [MemberRole.accountAdministrator]: 'member-roles.account-administrator',
  [MemberRole.solutionManager]: 'member-roles.solution-creator',
  [MemberRole.generalAccess]: 'member-roles.general-access',
  [MemberRole.guest]: 'member-roles.guest',
});

const statusTitles = translated({
  [MemberStatuses.active]: 'member-status.active',
  [MemberStatuses.invited]: 'member-status.invited',
});

/**
 * Keys are built from the names in MemberType; the empty type is left out and so gets an empty
 * title.
 */
const typeTitles = translated(
  Object.fromEntries(
    Object.entries(MemberType)
      .filter(([, type]) => type !== MemberType.empty)
      .map(([name, type]) => [type, `member-type.${name}`]),
  ),
);

const filters = 'member-directory.filters';

/** How the directory can be displayed, in the order of the menu. */
export const memberGroupings = {
  all: {
    title: `${filters}.all`,
    headers: 'none',
    getSections: (members) => [{ section: '', data: members }],
  },
  birthday: {
    title: `${filters}.birthday`,
    headers: 'plain',
    getSections: (members) =>
      groupMembers(members, {
        // Cuts off the year: "1990-03-05" becomes "03-05", and an empty day stays empty.
        getKeys: ({ dob }) => [getDay(dob?.date).slice('yyyy-'.length)],
        compare: emptyLast(byCode),
        // Any leap year has every birthday.
        getTitle: (day) => day && dateFormat(asWallClock(`2024-${day}`), 'dd MMMM'),
      }),
  },
  company: {
    title: `${filters}.company`,
    headers: 'toggles',
    getSections: groupByText(({ companyName }) => companyName, emptyFirst(byCode)),
  },
  department: {
    title: `${filters}.department`,
    headers: 'toggles',
    getSections: groupByText(({ department }) => department),
  },
  location: {
    title: `${filters}.location`,
    headers: 'toggles',
    getSections: groupByText(({ address, locationCity, locationState, postalCode, locationCountry }) =>
      [address, locationCity, locationState, postalCode, locationCountry].filter(Boolean).join(', '),
    ),
  },
  online: {
    title: `${filters}.online`,
    headers: 'none',
    getSections: (members, { onlineMemberIds }) => [
      { section: '', data: members.filter(({ id }) => onlineMemberIds.has(id)) },
    ],
  },
  offline: {
    title: `${filters}.offline`,
    headers: 'none',
    getSections: (members, { onlineMemberIds }) => [
      { section: '', data: members.filter(({ id }) => !onlineMemberIds.has(id)) },
    ],
  },
  role: {
    title: `${filters}.role`,
    headers: 'toggles',
    getSections: (members) =>
      groupMembers(members, {
        // Makes "5" and 5 the same key; a missing or non-numeric role becomes "0".
        getKeys: ({ role }) => [String(Number(role) || 0)],
        compare: (a, b) => Number(a) - Number(b),
        getTitle: roleTitles,
      }),
  },
  status: {
    title: `${filters}.status`,
    headers: 'toggles',
    getSections: (members) =>
      groupMembers(members, {
        // A status without a title gives no key, so such members do not appear in this grouping.
        // The same check covers a missing status, on which the "!" marks rely.
        getKeys: ({ status }) => (statusTitles(status?.value ?? '') ? [status!.value!] : []),
        compare: byCode,
        getTitle: statusTitles,
      }),
  },
  team: {
    title: `${filters}.team`,
    headers: 'toggles',
    getSections(members, { teams, membersById }) {
      // Holds active teams apart from the one for everyone, so ids of the others find no name
      // below.
      const names = new Map(
        teams
          .filter(({ name, status }) => name !== TEAM_NAME_EVERYONE && status?.value === TeamStatuses.active)
          .map(({ id, name = '' }) => [id, name]),
      );
      return groupMembers(members, {
        getKeys({ id, teams: loadedTeams }) {
          // The member store learns of a new team, the list of the directory does not.
          const ids = membersById.get(id)?.teams ?? loadedTeams ?? [];
          // The set merges teams of equal name, which would otherwise list the member twice in one
          // section. Teams "design" and "all" give just "Design"; "all" alone gives the untitled
          // section.
          const own = new Set(ids.map((team) => names.get(team)).filter((name) => name !== undefined));
          return own.size > 0 ? [...own] : [''];
        },
        compare: sortByTitles,
      });
    },
  },
  type: {
    title: `${filters}.type`,
    headers: 'toggles',
    getSections: (members) =>
      groupMembers(members, {
        getKeys: ({ type }) => [String(Number(type) || 0)],
        // Sorted by translated title rather than code, so Client (4) comes before Employee (1).
        compare: (a, b) => sortByTitles(typeTitles(a), typeTitles(b)),
        getTitle: typeTitles,
      }),
  },
  timezone: {
    title: `${filters}.timezone`,
    headers: 'toggles',
    getSections: groupByText(({ timezone }) => timezone),
  },
  workAnniversary: {
    title: `${filters}.work-anniversary`,
    headers: 'plain',
    getSections: (members) =>
      groupMembers(members, {
        // Keeps the year, unlike birthdays: "2019-03-05" comes before "2021-02-01".
        getKeys: ({ workAnniversary }) => [getDay(workAnniversary?.date)],
        compare: emptyLast(byCode),
        // The doubled quote prints an apostrophe, as in "5 March '19".
        getTitle: (day) => day && dateFormat(asWallClock(day), "d MMMM ''yy"),
      }),
  },
} satisfies Record<string, Grouping>;

export type MembersFilter = keyof typeof memberGroupings;
/**
 * Object.keys follows the order of the entries above, so moving an entry moves it in the menu.
 */
export const membersFilters = Object.keys(memberGroupings) as MembersFilter[];

/**
 * Widens the entry to Grouping, so callers can treat all groupings alike.
 */
export function getGrouping(filter: MembersFilter): Grouping {
  return memberGroupings[filter];
}
