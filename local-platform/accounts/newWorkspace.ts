import { makeField, newApplication } from '../applications/newApplication.ts';
import { newSlug } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Application, User } from '../data/types.ts';
import { addMember } from '../members/addMember.ts';
import { languageOptions } from '../users/preferences.ts';
import { profileOptions } from '../users/profileOptions.ts';

const roles = ['Account Administrator', 'Solution Manager', 'General Access', 'System', 'Guest'];
const types = ['Employee', 'Contractor', 'Consultant', 'Client', 'Vendor', 'Other'];
const statuses = ['Active', 'Inactive', 'Deleted', 'Invited'];

/** Creates a workspace with its applications of members and teams, and its owner as the first member. */
export function newWorkspace(data: PlatformData, name: string, owner: User, known: Partial<Account> = {}) {
  const slug = known.slug ?? newSlug();
  const members = systemTable(slug, 'Members', [
    makeField('title', 'Title', 'recordtitlefield', { primary: true }),
    makeField('full_name', 'Full Name', 'fullnamefield'),
    makeField('email', 'Email', 'emailfield', { unique: true }),
    makeField('role', 'Role', 'singleselectfield', { choices: choices(roles) }),
    makeField('type', 'Type', 'singleselectfield', { choices: choices(types) }),
    makeField('status', 'Status', 'statusfield', { choices: choices(statuses) }),
    makeField('company_name', 'Company', 'textfield'),
    makeField('job_title', 'Job Title', 'textfield'),
    makeField('department', 'Department', 'textfield'),
    makeField('teams', 'Teams', 'linkedrecordfield'),
    makeField('profile_image', 'Profile Image', 'filefield'),
    makeField('phone', 'Phone', 'phonefield'),
    makeField('office_location', 'Office Location', 'addressfield'),
    makeField('dob', 'Birthday', 'datefield'),
    makeField('work_anniversary', 'Work Anniversary', 'datefield'),
    makeField('about_me', 'About Me', 'textareafield'),
    makeField('language', 'Language', 'singleselectfield', { choices: languageOptions }),
    makeField('availability_status', 'Availability', 'textfield'),
    ...Object.entries(profileOptions).map(([slug, labels]) =>
      makeField(slug, labelOf(slug), 'multipleselectfield', {
        choices: labels.map((label, index) => ({ label, value: label, value_order: index + 1 })),
      }),
    ),
  ]);
  const teams = systemTable(slug, 'Teams', [
    makeField('title', 'Title', 'recordtitlefield', { primary: true }),
    makeField('name', 'Name', 'textfield', { required: true, unique: true }),
    makeField('type', 'Type', 'textfield'),
    makeField('status', 'Status', 'statusfield', { choices: choices(statuses) }),
    makeField('owners', 'Owners', 'userfield'),
    makeField('members', 'Members', 'userfield'),
    makeField('color', 'Color', 'colorpickerfield'),
  ]);
  linkTables(members, teams);
  data.applications.put(members);
  data.applications.put(teams);
  const account = data.accounts.put({
    id: slug,
    slug,
    name,
    owner: owner.number,
    filestack_api_key: null,
    is_template: false,
    requires_two_factor: false,
    is_ip_restricted: false,
    password_change_days: 0,
    members_application: members.id,
    teams_application: teams.id,
    ...known,
  });
  const member = addMember(data, account, { user: owner, role: '1' });
  if (!owner.default_account) data.users.update(owner.id, { default_account: slug });
  return { account, member };
}

function systemTable(account: string, name: string, structure: Application['structure']) {
  const slug = name.toLowerCase();
  return newApplication({
    account,
    solution: `${account}-system`,
    name,
    slug,
    structure,
    system: true,
    hidden: true,
  });
}

function linkTables(members: Application, teams: Application) {
  const link = members.structure.find((field) => field.slug === 'teams');
  if (link) link.params.linked_application = teams.id;
}

const labelOf = (slug: string) => slug.charAt(0).toUpperCase() + slug.slice(1);

function choices(labels: string[]) {
  return labels.map((label, index) => ({ label, value: String(index + 1), value_order: index + 1 }));
}
