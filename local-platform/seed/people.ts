/*
 * Creates the users, workspaces, members and teams that the rest of the demo data builds on, along
 * with accounts that cover other ways to sign in. Users are stored first, then the workspace with
 * its owner, then the other members, and teams last because they need member ids. Positions in the
 * people list tie everything together: they choose pictures, statuses and birthdays, and the teams
 * name their members by them. The resulting Team is passed to the second exported function, which
 * adds sign-in cases to the same store.
 */
import { newWorkspace } from '../accounts/newWorkspace.ts';
import { newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member, User } from '../data/types.ts';
import { hashPassword } from '../login/passwords.ts';
import { addMember } from '../members/addMember.ts';
import { emptyRecord } from '../records/emptyRecord.ts';
import { storedValue } from '../records/storedValue.ts';
import { newUser } from '../users/newUser.ts';
import { ago } from './dates.ts';
import { portrait, storeFile } from './pictures.ts';

/** The slug of the demo workspace. */
export const WORKSPACE = 'northstar';

/**
 * Role and type are codes kept as strings, passed unchanged to addMember. The city has to be a key
 * of the offices table below, or the country stays empty and the coordinates are undefined.
 */
type Person = [
  first: string,
  last: string,
  title: string,
  department: string,
  role: string,
  type: string,
  city: string,
];

/** The members of the demo workspace; the first is the demo member. */
const people: Person[] = [
  ['Alex', 'Morgan', 'Studio Director', 'Management', '1', '1', 'Portland'],
  ['Priya', 'Raman', 'Head of Delivery', 'Project Management', '1', '1', 'Portland'],
  ['Jonas', 'Lindqvist', 'Lead Designer', 'Design', '2', '1', 'Stockholm'],
  ['Sofia', 'Marchetti', 'Account Manager', 'Sales', '2', '1', 'Milan'],
  ['Marcus', 'Okafor', 'Senior Developer', 'Engineering', '3', '1', 'London'],
  ['Hannah', 'Weiss', 'Content Strategist', 'Marketing', '3', '1', 'Berlin'],
  ['Diego', 'Fernandez', 'Motion Designer', 'Design', '3', '2', 'Madrid'],
  ['Emily', 'Chen', 'UX Researcher', 'Design', '3', '1', 'Portland'],
  ['Tomasz', 'Nowak', 'Developer', 'Engineering', '3', '1', 'Krakow'],
  ['Grace', 'Osei', 'Office Manager', 'Operations', '3', '1', 'Portland'],
  ['Liam', 'Gallagher-Reed', 'Photographer', 'Design', '3', '2', 'Dublin'],
  ['Yuki', 'Tanaka', 'Data Analyst', 'Marketing', '3', '3', 'Osaka'],
  ['Nora', 'Whitfield', 'Client Representative', 'Client', '5', '4', 'Seattle'],
];

/**
 * Holds the positions 0 to 12, so a person added to the list joins the Everyone team without
 * another change.
 */
const everybody = people.map((_, index) => index);

/**
 * Owner and members are positions in the people list, so a new person belongs at its end;
 * inserting one earlier would shift these teams. Where the last entry is absent, seedTeams uses
 * type 2.
 */
const teams: [name: string, color: string, owner: number, members: number[], type?: string][] = [
  ['Design', '#883CD0', 2, [2, 6, 7, 10]],
  ['Engineering', '#3A86FF', 4, [4, 8]],
  ['Marketing', '#FF9210', 5, [3, 5, 11]],
  ['Operations', '#3EAC40', 9, [0, 1, 9]],
  ['Leadership', '#EC506E', 0, [0, 1], '1'],
  ['Everyone', '#50515B', 0, everybody],
];

/**
 * Members are in the order of the people list, with the demo member first, so an index means the
 * same person in both. Invited, former and system members are not included.
 */
export interface Team {
  account: Account;
  members: Member[];
}

/** The demo workspace with its members, their pictures and teams. */
export function seedTeam(data: PlatformData): Team {
  // Hashed once, so every user from the people list holds the same hash.
  const password_hash = hashPassword('Demo-1234');
  const users = people.map(([first_name, last_name, job_title, department, , , city], index) => {
    const email =
      index === 0 ? 'demo@kavroplenx.test' : `${first_name}.${last_name}@kavroplenx.test`.toLowerCase();
    // Two members have no picture, so that their initials are shown.
    const hasPicture = index !== 8 && index !== 12;
    // A missing picture is null in the user's profile and becomes an empty list in the member's
    // record.
    const image = hasPicture ? storeFile(data, `${first_name.toLowerCase()}.svg`, portrait(index)) : null;
    const [location_country = '', latitude, longitude] = offices[city] ?? [];
    // The point lists longitude before latitude, as GeoJSON requires, while the offices table has
    // them the other way round. Dates are put together from the index: 10 gives a birthday of
    // 1990-02-11 and an anniversary of 2024-02-01. The remainder by 9 keeps the month at one digit
    // after the fixed zero. Odd indexes get only the second hobby.
    const profile = {
      job_title,
      department,
      company_name: 'Northstar Studio',
      about_me: `${job_title} at Northstar Studio, based in ${city}.`,
      location_city: city,
      location_country,
      location_point: { type: 'Point', coordinates: [longitude, latitude] },
      profile_image: image,
      dob: `19${80 + index}-0${(index % 9) + 1}-1${index % 9}`,
      work_anniversary: `202${index % 6}-0${(index % 9) + 1}-01`,
      skills: index % 2 ? ['Project Management'] : ['Design', 'Copywriting'],
      hobbies: ['Hiking', 'Photography'].slice(index % 2),
    };
    // Passes the number through storedValue with a minimal field definition, so that the user's
    // phones have the stored form of a phone field. memberProfile later copies them to the member
    // as they are.
    const phones = storedValue({ slug: 'phone', label: '', field_type: 'phonefield', params: {} }, [
      {
        phone_country: 'US',
        phone_number: `(503) 555-01${String(index + 10)}`,
        phone_extension: '',
        phone_type: 1,
      },
    ]) as User['phones'];
    const known = {
      email,
      first_name,
      last_name,
      password_hash,
      profile,
      phones,
      last_change_date_password: ago(30),
    };
    return data.users.put(newUser(data, known));
  });
  // The fallback only satisfies the type checker; the people list isn't empty, so the first user
  // is present.
  const [owner = users[0] as User] = users;
  const { account, member } = newWorkspace(data, 'Northstar Studio', owner, {
    slug: WORKSPACE,
    imageURL: '/s2/favicons?domain=northstar',
  });
  // newWorkspace has already made the owner's member, so the profile is merged into that record
  // instead of adding a second one.
  data.records.put({ ...member, ...memberProfile(data, owner, 0) });
  // The first user is cut off here, so index 0 stands for person 1; each lookup adds one to get
  // back to the position in the people list.
  const others = users.slice(1).map((user, index) => {
    const [, , , , role = '3', type = '1'] = people[index + 1] ?? [];
    return addMember(data, account, { user, role, type, profile: memberProfile(data, user, index + 1) });
  });
  // The users were stored before the workspace existed, so their default can be set only now.
  data.users.update(owner.id, { default_account: account.id });
  for (const user of users.slice(1)) data.users.update(user.id, { default_account: account.id });
  // This member has an email but no user, unlike those above.
  addMember(data, account, { email: 'new.colleague@kavroplenx.test', role: '3', status: '4' });
  const former = data.users.put(
    newUser(data, { email: 'former@kavroplenx.test', first_name: 'Ivan', last_name: 'Petrov' }),
  );
  addMember(data, account, { user: former, role: '3', status: '2' });
  for (const name of ['Automation', 'Form']) addSystemMember(data, account, name);
  // The owner's member is read again because the variable still holds the object from before its
  // profile was added. seedTeams stores new objects for members, so the team lists should be read
  // from the store, not from this array.
  const members = [data.records.get(member.id) as Member, ...others];
  seedTeams(data, account, members);
  return { account, members };
}

/** The place and the time zone of each office. */
const offices: { [city: string]: [country: string, latitude: number, longitude: number, timezone: string] } =
  {
    Portland: ['United States', 45.5152, -122.6784, 'America/Los_Angeles'],
    Seattle: ['United States', 47.6062, -122.3321, 'America/Los_Angeles'],
    Stockholm: ['Sweden', 59.3293, 18.0686, 'Europe/Stockholm'],
    Milan: ['Italy', 45.4642, 9.19, 'Europe/Rome'],
    London: ['United Kingdom', 51.5072, -0.1276, 'Europe/London'],
    Berlin: ['Germany', 52.52, 13.405, 'Europe/Berlin'],
    Madrid: ['Spain', 40.4168, -3.7038, 'Europe/Madrid'],
    Krakow: ['Poland', 50.0647, 19.945, 'Europe/Warsaw'],
    Dublin: ['Ireland', 53.3498, -6.2603, 'Europe/Dublin'],
    Osaka: ['Japan', 34.6937, 135.5023, 'Asia/Tokyo'],
  };

/**
 * A positive argument to ago() lies in the past and a negative one in the future. The meeting
 * status below therefore still has time to run, while the lunch status has already expired.
 */
function statusUntil(date: string) {
  return { selected_interval: 'custom', clear_after: { date, include_time: true } };
}

/**
 * Turns a user's profile into the values of a member record, which has other shapes: pictures
 * become lists, plain dates become objects at midnight UTC, and the office becomes an address. The
 * index must be the person's position in the people list, because it decides the status, the
 * biography and whose time zone comes from the user instead of the office.
 */
function memberProfile(data: PlatformData, user: User, index: number) {
  const { job_title, department, company_name, about_me, profile_image, location_city } = user.profile;
  // There are four entries but the index is taken modulo 5, so position 4 finds none and falls
  // back to no status, just like position 0.
  const statuses = [
    {},
    { status: 'In a meeting', emoji: '📅', ...statusUntil(ago(-1)) },
    {
      status: 'Working remotely',
      emoji: '🏡',
      selected_interval: 'dont_clear',
      clear_after: { date: '', include_time: false },
    },
    { status: 'At lunch', emoji: '🍔', ...statusUntil(ago(1)) },
  ];
  const city = String(location_city);
  const [country = '', latitude, longitude, timezone] = offices[city] ?? [];
  // One member without a picture has a biography.
  const biography =
    index === 8 ? [storeFile(data, 'Tomasz Nowak.txt', 'Builds what others draw.', 'text/plain')] : [];
  return {
    job_title,
    department,
    company_name,
    about_me,
    profile_image: profile_image ? [profile_image] : [],
    phone: user.phones,
    language: user.language,
    locale: user.locale,
    timezone: index === 0 ? user.timezone : timezone,
    skills: user.profile.skills,
    hobbies: user.profile.hobbies,
    linkedin: [`https://www.linkedin.com/in/${user.first_name}-${user.last_name}`.toLowerCase()],
    biography,
    office_location: {
      location_city,
      location_country: country,
      location_latitude: latitude,
      location_longitude: longitude,
      sys_root: location_city,
    },
    dob: { date: `${String(user.profile.dob)}T00:00:00Z`, include_time: false },
    work_anniversary: { date: `${String(user.profile.work_anniversary)}T00:00:00Z`, include_time: false },
    availability_status: statuses[index % 5] ?? {},
  };
}

/** Changes by automations and forms are attributed to these two members. */
function addSystemMember(data: PlatformData, account: Account, name: string) {
  const member = addMember(data, account, {
    email: `${name.toLowerCase()}@system.kavroplenx.test`,
    role: '4',
  });
  // Keeps the other parts of the name that addMember has set. The record's title repeats the full
  // name, so both are written together.
  const full_name = {
    ...member.full_name,
    first_name: 'KavroPlenx',
    last_name: name,
    sys_root: `KavroPlenx ${name}`,
  };
  data.records.put({ ...member, full_name, title: full_name.sys_root });
}

function seedTeams(data: PlatformData, account: Account, members: Member[]) {
  // The application for teams belongs to the workspace. Without it no team is created, and no
  // error is raised.
  const application = data.applications.get(account.teams_application);
  if (!application) return;
  const idOf = (index: number) => members[index]?.id ?? '';
  // Each team is one day younger than the one before: the first is stamped with ago(200), the
  // sixth with ago(195).
  teams.forEach(([name, color, owner, people, type = '2'], index) => {
    const stamp = { by: idOf(0), on: ago(200 - index) };
    const id = newId();
    data.records.put({
      ...emptyRecord(application),
      id,
      title: name,
      name,
      type,
      status: { value: '1', updated_on: stamp.on },
      owners: [idOf(owner)],
      members: people.map(idOf),
      color: [{ name: '', value: color }],
      first_created: stamp,
      last_updated: stamp,
      deleted_date: { date: null, include_time: false },
    });
    // Membership is kept on both sides, in the team's members and in each member's teams. The
    // member is read from the store every time because earlier rounds may have changed it; person
    // 0 is in three teams, and a stale copy would keep only the last id.
    for (const person of people) {
      const held = data.records.get(idOf(person)) as Member | undefined;
      if (held) data.records.put({ ...held, teams: [...held.teams, id] });
    }
  });
}

/** Users and workspaces for testing the other ways to sign in. */
export function seedOtherWaysIn(data: PlatformData, team: Team) {
  const password_hash = hashPassword('Demo-1234');
  // The extra values come last, so they can replace the defaults, as the older password date does
  // below.
  const add = (email: string, first_name: string, last_name: string, known: Partial<User> = {}) =>
    data.users.put(
      newUser(data, {
        email,
        first_name,
        last_name,
        password_hash,
        last_change_date_password: ago(10),
        ...known,
      }),
    );

  // Belongs to no workspace, and is the registered user whom the second invitation below
  // addresses.
  add('none@kavroplenx.test', 'Robin', 'Newcomer');
  // Owns four workspaces with different sign-in rules. The password dates from ago(200), which is
  // past the 90 days that the second workspace allows but no matter for one without such a limit.
  const several = add('several@kavroplenx.test', 'Sam', 'Delgado', { last_change_date_password: ago(200) });
  newWorkspace(data, 'Harbor Foods', several, { slug: 'harbor' });
  newWorkspace(data, 'Meadow School', several, { slug: 'meadow', password_change_days: 90 });
  newWorkspace(data, 'Vault Trust', several, { slug: 'vault', is_ip_restricted: true });
  newWorkspace(data, 'Citadel Bank', several, { slug: 'citadel', requires_two_factor: true });
  // Comes after the workspaces are made, so that no default is left and none of the four is
  // preferred.
  data.users.update(several.id, { default_account: null });
  const coded = add('code@kavroplenx.test', 'Casey', 'Keller', {
    requires_code: true,
    default_account: team.account.id,
  });
  addMember(data, team.account, { user: coded, role: '3' });

  const connect = (email: string, name: string, number: number) =>
    data.singleSignOns.put({
      id: newId(),
      domain: '',
      email,
      organizationId: `org-${number}`,
      mobile_client_id: `kavroplenx-sso-${number}`,
      name,
    });
  connect('sso@kavroplenx.test', 'Northstar Studio', 1);
  // These six share one email, while the connection above is the only one for its address. Their
  // numbers run from 2 to 7, since 1 is taken.
  const companies = [
    'Aurora Labs',
    'Birch Legal',
    'Cobalt Energy',
    'Dune Travel',
    'Ember Coffee',
    'Fjord Shipping',
  ];
  companies.forEach((name, index) => connect('sso.several@kavroplenx.test', name, index + 2));

  // Invitations get fixed ids, unlike the generated ones elsewhere, so they can be opened by a
  // known id. The first member is the one who invites.
  const invite = (id: string, email: string) => {
    const [host] = team.members;
    data.invitations.put({
      id,
      email,
      account: team.account.id,
      invited_by: host?.id ?? '',
      role: '3',
      type: '1',
      member: null,
      signup: {},
    });
  };
  invite('invitation-new', 'invited@kavroplenx.test');
  invite('invitation-registered', 'none@kavroplenx.test');
}
