import { newId } from '../data/ids.ts';
import type { Application, Field } from '../data/types.ts';
import { defaultParams, fieldTypes, priorityChoices } from '../fields/registry.ts';
import { defaultLayout } from './layout.ts';

/** Creates a field from the type's default parameters and the given ones, which take precedence. */
export function makeField(
  slug: string,
  label: string,
  type: string,
  params: { [key: string]: unknown } = {},
): Field {
  const icon = fieldTypes[type]?.icon ?? 'text';
  return { slug, label, field_type: type, icon, params: { ...defaultParams(type), ...params } };
}

/** The system fields of every application. */
function systemFields(): Field[] {
  return [
    makeField('first_created', 'First Created', 'firstcreatedfield', { system: true }),
    makeField('last_updated', 'Last Updated', 'lastupdatedfield', { system: true }),
    makeField('followed_by', 'Followed by', 'userfield', { system: true }),
    makeField('deleted_date', 'Deleted Date', 'datefield', { system: true, hidden: true }),
    makeField('comments_count', 'Open Comments', 'commentscountfield', { system: true }),
    makeField('autonumber', 'Auto Number', 'autonumberfield', { system: true, hidden: true }),
  ];
}

/** The default fields of a new application. */
function starterFields(): Field[] {
  return [
    makeField('title', 'Title', 'recordtitlefield', { required: true }),
    makeField('description', 'Description', 'richtextareafield'),
    makeField('assigned_to', 'Assigned To', 'userfield'),
    makeField('status', 'Status', 'statusfield'),
    makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
    makeField('due_date', 'Due Date', 'duedatefield', { linked_field: 'status' }),
  ];
}

type Known = Pick<Application, 'account' | 'solution' | 'name'> & Partial<Application>;

export function newApplication({ structure, ...known }: Known): Application {
  const given = structure && structure.length > 0 ? structure : starterFields();
  const fields = [
    ...given,
    ...systemFields().filter((field) => !given.some(({ slug }) => slug === field.slug)),
  ];
  const id = known.id ?? newId();
  return {
    id,
    slug: `${known.name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}-${id.slice(-4)}`,
    order: 0,
    hidden: false,
    system: false,
    icon: 'table',
    primary_field: 'title',
    structure: fields,
    structure_layout: defaultLayout(fields),
    field_permissions: {},
    settings: { call_log: '', emails: '', meeting_notes: '' },
    permissions: { level: 'all_members', members: [], teams: [], owners: [] },
    next_autonumber: 1,
    ...known,
  };
}
