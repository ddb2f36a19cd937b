import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { Field } from '../data/types.ts';
import { toHtml, toPreview } from '../documents/richText.ts';

type Values = { [key: string]: unknown };

/** Completes a value for storing, with the texts and counts that the platform derives from it. */
export function storedValue(field: Field, value: unknown, previous?: unknown): unknown {
  if (value === null || value === undefined) return value ?? null;
  const complete = completions[field.field_type];
  return complete ? complete(value as Values, (previous ?? {}) as Values, field) : value;
}

const completions: { [type: string]: (value: Values, previous: Values, field: Field) => unknown } = {
  statusfield: (value, previous) => {
    // Forms send the whole choice.
    const status = typeof value === 'object' ? value.value : value;
    return { value: status, updated_on: status === previous.value ? previous.updated_on : stampTime() };
  },
  fullnamefield: (value) => ({
    ...value,
    sys_root: join([value.first_name, value.middle_name, value.last_name], ' '),
  }),
  addressfield: (value) => ({
    ...value,
    sys_root: join(
      [
        join([value.location_address, value.location_address2], ' '),
        value.location_city,
        join([value.location_state, value.location_zip], ' '),
        value.location_country,
      ],
      ', ',
    ),
  }),
  socialnetworkfield: (value) => ({
    ...value,
    sys_root: join(
      [value.facebook_username, value.twitter_username, value.instagram_username, value.linkedin_username],
      ', ',
    ),
  }),
  phonefield: (value) =>
    list(value).map((phone) => ({
      ...phone,
      id: phone.id ?? newId(),
      sys_root: String(phone.phone_number ?? '').replace(/\D/g, ''),
      sys_title: join(
        [phone.phone_number, phone.phone_extension && `ext. ${phone.phone_extension as string}`],
        ' ',
      ),
    })),
  checklistfield: (value) => {
    const items = list(value.items);
    const completed = items.filter((item) => item.completed === true).length;
    return { ...value, items, total_items: items.length, completed_items: completed };
  },
  votefield: (value) => ({ ...value, votes: list(value.votes), total_votes: list(value.votes).length }),
  subitemsfield: (value, _previous, { params }) => {
    const items = list(value.items).map((item) => ({ ...item, id: item.id ?? newId() }));
    const columns = (params.structure ?? []) as Field[];
    const numbered = columns.filter((column) => column.field_type === 'autonumberfield');
    return { ...value, items: numbered.reduce(numberItems, items), count: items.length };
  },
  timetrackingfield: (value) => {
    const logs = list(value.time_track_logs);
    return {
      ...value,
      time_track_logs: logs,
      // Whole seconds, rounded up once at the end.
      total_duration: Math.ceil(logs.reduce((sum, log) => sum + loggedMilliseconds(log), 0) / 1000),
    };
  },
  richtextareafield: (value) => ({ ...value, html: toHtml(value.data), preview: toPreview(value.data) }),
};

/** The number at which an auto number starts. */
export const startOf = ({ params }: Field) => Number(params.starting_number ?? 1);

/** Items keep their numbers, and new ones get the next. */
function numberItems(items: Values[], column: Field): Values[] {
  const { slug } = column;
  const used = items.map((item) => item[slug]).filter((number) => typeof number === 'number');
  let last = Math.max(startOf(column) - 1, ...used);
  return items.map((item) => (typeof item[slug] === 'number' ? item : { ...item, [slug]: ++last }));
}

function loggedMilliseconds(log: Values) {
  const range = log.time_range as { from_date?: { date?: string }; to_date?: { date?: string } } | null;
  const from = range?.from_date?.date;
  const to = range?.to_date?.date;
  const length = from && to ? Date.parse(to) - Date.parse(from) : Number.NaN;
  return Math.abs(Math.round(Number.isNaN(length) ? Number(log.duration ?? 0) * 1000 : length));
}

function list(value: unknown) {
  return (Array.isArray(value) ? value : []) as Values[];
}

function join(parts: unknown[], separator: string) {
  return parts.filter(Boolean).join(separator);
}
