/*
 * Checks the sections of each grouping against one line of text, then the search and the sorting
 * of members. Three members cover set, differing and missing values.
 */
import { expect, test } from 'vitest';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { type MembersFilter, memberGroupings } from './memberGroupings';
import { alphabeticalSort, membersFilter } from './memberTexts';

/**
 * The first name doubles as the id, so the expected texts read as names.
 */
const person = (first_name: string, values: Partial<MemberModel> = {}): MemberModel => ({
  id: first_name,
  fullName: { first_name, last_name: 'Lee' },
  email: [`${first_name}@example.com`],
  status: { value: MemberStatuses.active },
  ...values,
});

/**
 * The company is named like a built-in object property, which would trip a grouping kept in a
 * plain object. Role and type are strings here and numbers for Ben, as both forms must work.
 */
const ann = person('Ann', {
  companyName: 'constructor',
  dob: { date: '1990-03-05T00:00:00Z' },
  workAnniversary: { date: '2021-02-01T00:00:00Z' },
  role: '5',
  type: '1',
  teams: ['design', 'all'],
  timezone: 'Europe/Lisbon',
});
/**
 * Born in an earlier year but later in the year than Ann: birthdays ignore the year, while
 * anniversaries put 2019 before 2021.
 */
const ben = person('Ben', {
  companyName: 'Zeta',
  dob: { date: '1970-12-24T00:00:00Z' },
  workAnniversary: { date: '2019-03-05T00:00:00Z' },
  role: 1,
  type: 4,
  teams: ['all'],
  locationCity: 'Paris',
  locationCountry: 'France',
});
/**
 * Her only team here is inactive, so her section by team has to come from membersById.
 */
const cleo = person('Cleo', { status: { value: MemberStatuses.invited }, teams: ['old'] });

const team = (id: string, name: string, status = '1') => ({ id, name, status: { value: status } });
const people = {
  membersById: new Map([
    // Cleo has joined a team since the directory was loaded.
    [cleo.id, { ...cleo, teams: ['sales'] }],
  ]),
  onlineMemberIds: new Set(['Ben']),
  teams: [team('design', 'Design'), team('sales', 'sales'), team('all', 'Everyone'), team('old', 'Old', '2')],
};

// Written as "title: ids", joined by bars; nothing before the colon is an untitled section.
test.each<[MembersFilter, string]>([
  ['all', ': Ann Ben Cleo'],
  ['birthday', '05 March: Ann | 24 December: Ben | : Cleo'],
  ['company', ': Cleo | Zeta: Ben | constructor: Ann'],
  ['department', ': Ann Ben Cleo'],
  ['location', ': Ann Cleo | Paris, France: Ben'],
  ['online', ': Ben'],
  ['offline', ': Ann Cleo'],
  ['role', 'Guest: Cleo | Account Administrator: Ben | Guest: Ann'],
  ['status', 'Active: Ann Ben | Invited: Cleo'],
  ['team', ': Ben | Design: Ann | sales: Cleo'],
  ['type', ': Cleo | Client: Ben | Employee: Ann'],
  ['timezone', ': Ben Cleo | Europe/Lisbon: Ann'],
  ['workAnniversary', "5 March '19: Ben | 1 February '21: Ann | : Cleo"],
])('the sections by %s', (filter, expected) => {
  const sections = memberGroupings[filter].getSections([ann, ben, cleo], people);
  expect(
    sections.map(({ section, data }) => `${section}: ${data.map(({ id }) => id).join(' ')}`).join(' | '),
  ).toBe(expected);
});

test('members are found by their names and address, and sorted by them', () => {
  // Sorted by address, "bea@" falls between "annlee" and "benlee".
  const nameless = person('', { id: 'x', fullName: {}, email: ['bea@example.com'] });
  expect(alphabeticalSort([cleo, nameless, ben, ann])).toEqual([ann, nameless, ben, cleo]);
  expect(membersFilter([ann, ben, nameless], 'ann lee')).toEqual([ann]);
  expect(membersFilter([ann, ben, nameless], 'BEA@')).toEqual([nameless]);
});
