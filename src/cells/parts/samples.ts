import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';

export interface CellSample {
  type: FieldType;
  params?: FieldParamsModel;
  value: unknown;
  long?: unknown;
}

const DAY = 24 * 60 * 60 * 1000;

const inDays = (days: number, include_time = false) => ({
  date: new Date(Date.now() + days * DAY).toISOString(),
  include_time,
});

const choices = [
  { value: 'backlog', label: 'Backlog', value_color: '#D7D7DB', value_icon: '🗂', icon_type: 'emoji' },
  { value: 'progress', label: 'In Progress', value_color: '#3A86FF', value_icon: '🚀', icon_type: 'emoji' },
  {
    value: 'review',
    label: 'Waiting for the review of the whole team',
    value_color: '#883CD0',
    value_icon: '👀',
    icon_type: 'emoji',
  },
];
const allChoices = choices.map(({ value }) => value);
const sentence = 'A long text that certainly does not fit into the width of a column of the grid';

const showing = (field_type: FieldType, params: FieldParamsModel = {}): FieldParamsModel => ({
  target_field_structure: { slug: 'target', label: '', field_type, params },
});
const file = (filename: string) => ({
  handle: filename,
  file_type: 'other',
  metadata: { filename, container: '', key: '', mimetype: '', size: 1 },
  transform_options: {},
});
const phone = (phone_number: string) => ({
  phone_number,
  phone_country: 'US',
  phone_extension: '',
  phone_type: 2,
});
const richText = (html: string) => ({ html, preview: html });
const checklist = (...items: string[]) => ({
  total_items: items.length,
  completed_items: 1,
  items: items.map((text, index) => ({ completed: index === 0, content: { html: `<p>${text}</p>` } })),
});
const drawn =
  'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 30"%3E%3Cpath d="M5 25C20-10 25 40 40 10s15 20 45 0" stroke="%233A86FF" stroke-width="2" fill="none"/%3E%3C/svg%3E';

/**
 * A sample value of every type: also a long one where possible, and several display formats for some types. Members
 * see the first one of a type in the preview of a lookup, unless it is a text; developers see all in the gallery.
 */
export const samples: readonly CellSample[] = [
  { type: FieldType.recordtitlefield, value: 'Trail finder website', long: sentence },
  { type: FieldType.textfield, value: 'Portland', long: sentence },
  { type: FieldType.textnested, value: 'Portland', long: sentence },
  { type: FieldType.textareafield, value: 'First line\nSecond line', long: sentence },
  {
    type: FieldType.kavrodocfield,
    value: richText('<p>Goals and <b>constraints</b></p><p>are agreed.</p>'),
    long: richText(`<p>${sentence}</p><img src="plan.png"><ol><li>Draft</li><li>Review</li></ol>`),
  },
  {
    type: FieldType.fullnamefield,
    params: { display_fields: [] },
    value: { first_name: 'Ada', last_name: 'Lovelace' },
    long: { first_name: 'Ada', last_name: 'King' },
  },
  {
    type: FieldType.emailfield,
    value: ['ada@example.com'],
    long: ['ada@example.com', 'grace.hopper@example.com'],
  },
  {
    type: FieldType.phonefield,
    value: [phone('2025550143')],
    long: [phone('2025550143'), phone('2025550188')],
  },
  {
    type: FieldType.phonefield,
    params: { display_format: 'number_flag_type' },
    value: [phone('2025550143')],
    long: [phone('2025550188')],
  },
  {
    type: FieldType.linkfield,
    value: ['example.com'],
    long: ['example.com', 'example.org/a/rather/long/path'],
  },
  {
    type: FieldType.linkfield,
    params: { display_format: 'link_with_favicon' },
    value: ['example.com'],
    long: ['example.org/a/rather/long/path'],
  },
  {
    type: FieldType.addressfield,
    value: {
      location_city: 'Portland',
      location_country: 'US',
      location_latitude: '1',
      location_longitude: '1',
    },
    long: { location_address: '1020 NW Glisan Street', location_city: 'Portland', location_country: 'US' },
  },
  {
    type: FieldType.addressfield,
    params: { display_format: 'multiple' },
    value: { location_address: '1020 NW Glisan Street', location_city: 'Portland', location_zip: '97209' },
    long: { location_address: '1020 NW Glisan Street', location_address2: 'Suite 3', location_city: 'Salem' },
  },
  {
    type: FieldType.ipaddressfield,
    params: { display_format: 'ip_with_flag' },
    value: [{ address: '10.0.0.1', country_code: 'de' }],
    long: [{ address: '10.0.0.1' }, { address: '192.168.100.100' }],
  },
  {
    type: FieldType.recordidfield,
    params: { include_labels: true, prefix: 'No.' },
    value: '37d8afs7',
    long: sentence,
  },
  { type: FieldType.autonumberfield, params: { leading_zeros: 2 }, value: 7 },
  {
    type: FieldType.socialnetworkfield,
    params: {
      choices: ['Facebook', 'Twitter', 'Instagram', 'Linkedin'].map((label) => ({ label, value: label })),
    },
    value: { facebook_username: 'lumen', twitter_username: 'lumen' },
    long: { facebook_username: 'lumen', twitter_username: 'lumenbikes', linkedin_username: 'lumen' },
  },
  {
    type: FieldType.statusfield,
    params: { choices },
    value: { value: 'progress' },
    long: { value: 'review' },
  },
  { type: FieldType.statusfield, params: { choices }, value: { value: 'backlog' } },
  ...['colored_pill', 'importance', 'text_icon', 'text_only'].flatMap((display_format): CellSample[] => [
    {
      type: FieldType.singleselectfield,
      params: { choices, display_format },
      value: 'progress',
      long: 'review',
    },
    {
      type: FieldType.multipleselectfield,
      params: { choices, display_format },
      value: ['backlog', 'progress'],
      long: allChoices,
    },
  ]),
  { type: FieldType.tagsfield, value: ['tag0', 'tag1'], long: ['tag0', 'tag1', 'tag2'] },
  { type: FieldType.userfield, value: ['ada'], long: ['ada', 'grace', 'kay', 'invited'] },
  { type: FieldType.userfield, params: { display_format: 'image_only' }, value: ['ada', 'grace', 'kay'] },
  { type: FieldType.userfield, value: ['invited'] },
  { type: FieldType.linkedrecordfield, value: ['client0'], long: ['client2', 'client1', 'client0'] },
  { type: FieldType.subitemsfield, value: { count: 4 }, long: { count: 128 } },
  { type: FieldType.numberfield, params: { prefix: '$', precision: 2, separator: true }, value: 1234.5 },
  {
    type: FieldType.currencyfield,
    params: { currency: 'EUR', precision: 2 },
    value: '1234.5',
    long: '98765432109876',
  },
  { type: FieldType.percentfield, value: 42.5, long: 1042.5 },
  ...[1, 2, 3].map((size): CellSample => ({
    type: FieldType.percentcompletefield,
    params: { display_format: String(size), color: size === 2 ? '' : '#3A86FF', gradient_color: 'red' },
    value: 65,
    long: 100,
  })),
  ...[1, 2, 3].map((size): CellSample => ({
    type: FieldType.numbersliderfield,
    params: { display_format: String(size), min_value: 0, max_value: 50, color: '#883CD0' },
    value: 20,
    long: 50,
  })),
  ...['star', 'heart', 'smiley', 'flag', 'thumb_up', 'numbers', 'rectangles'].map(
    (display_format): CellSample => ({
      type: FieldType.ratingfield,
      params: { display_format, scale: 5, color: '#FFB938' },
      value: 3,
      long: 5,
    }),
  ),
  {
    type: FieldType.votefield,
    params: { color: '#3A86FF' },
    value: { total_votes: 3, votes: [{ user_id: 'ada' }] },
    long: { total_votes: 4, votes: [{ user_id: 'ada' }, { user_id: 'grace' }] },
  },
  { type: FieldType.countfield, params: { target_application: 'a' }, value: 3, long: 1234 },
  {
    type: FieldType.countfield,
    params: { target_application: 'a', include_labels: true, prefix: 'Total', suffix: 'tasks' },
    value: 3,
  },
  { type: FieldType.commentscountfield, value: 7, long: 150 },
  {
    type: FieldType.checklistfield,
    params: { color: '#3EAC40' },
    value: checklist('Book the room', 'Send the <b>invitations</b>'),
    long: checklist('Book the room', 'Send the <b>invitations</b>', sentence),
  },
  {
    type: FieldType.durationfield,
    params: { display_format: 'long', duration_format: 'hh:mm' },
    value: 5400,
    long: 987654,
  },
  {
    type: FieldType.timetrackingfield,
    params: { display_format: 'pill', color: '#883CD0' },
    value: { total_duration: 5400, time_track_logs: [{ duration: 5400 }] },
    long: { total_duration: 9000, time_track_logs: [{ duration: 9000 }] },
  },
  { type: FieldType.timetrackingfield, params: { display_format: 'text' }, value: { total_duration: 5400 } },
  {
    type: FieldType.datefield,
    params: { display_format: 'standard' },
    value: inDays(3),
    long: inDays(800, true),
  },
  {
    type: FieldType.daterangefield,
    params: { display_format: 'standard' },
    value: { from_date: inDays(-3), to_date: inDays(5) },
    long: { from_date: inDays(-3, true), to_date: inDays(800, true) },
  },
  {
    type: FieldType.daterangefield,
    params: { display_format: 'pill' },
    value: { from_date: inDays(-3), to_date: inDays(5) },
    long: { from_date: inDays(-3), to_date: inDays(40) },
  },
  ...[-2, 5, -90, 90].map((days): CellSample => ({
    type: FieldType.duedatefield,
    params: { display_format: 'standard' },
    value: { to_date: inDays(days) },
    long: { from_date: inDays(days), to_date: inDays(days + 1, true) },
  })),
  ...[3, -3].map((days): CellSample => ({
    type: FieldType.duedatefield,
    params: { display_format: 'standard' },
    value: { to_date: inDays(days), status_is_completed: true },
  })),
  { type: FieldType.timefield, value: '14:05:00', long: '0001-01-01T15:30:00Z' },
  {
    type: FieldType.firstcreatedfield,
    params: { display_format: 'date and avatar', date_format: 'days_ago' },
    value: { by: 'ada', on: inDays(-5).date },
  },
  {
    type: FieldType.lastupdatedfield,
    params: { display_format: 'date', date_format: 'standard', include_time: true },
    value: { by: 'ada', on: inDays(-5).date },
  },
  ...[
    'checkmark',
    'heart',
    'thumbs_up',
    'star',
    'flag',
    'round_toggle',
    'rectangle_toggle',
    'yes_no_toggle',
  ].map((display_format): CellSample => ({
    type: FieldType.yesnofield,
    params: { display_format, color: '#3EAC40' },
    value: true,
  })),
  {
    type: FieldType.colorpickerfield,
    params: { display_format: 'rgb' },
    value: [{ value: '#3A86FF', name: '' }],
    long: [
      { value: '#3A86FF', name: 'Sky' },
      { value: '#3EAC40', name: 'A green with a long name for a colour' },
    ],
  },
  {
    type: FieldType.filefield,
    value: [file('plan.pdf')],
    long: ['a.pdf', 'b.docx', 'c.xlsx', 'd.zip', 'e.txt', 'f'].map(file),
  },
  { type: FieldType.signaturefield, value: { text: 'Ada Lovelace' }, long: { text: sentence } },
  {
    type: FieldType.signaturefield,
    value: { image_base64: drawn },
    long: { image_base64: drawn, text: 'Ada Lovelace' },
  },
  ...['colored_pill', 'text_only'].map((display_format): CellSample => ({
    type: FieldType.buttonfield,
    params: {
      color: '#3A86FF',
      display_format,
      button_label: 'Open the form',
      button_actions_params: { open_url: { url_type: 'static', static_url: 'example.com' } },
    },
    value: '',
  })),
  { type: FieldType.formulafield, params: showing(FieldType.numberfield, { precision: 1 }), value: 12 },
  { type: FieldType.formulafield, value: 12 },
  { type: FieldType.rollupfield, params: showing(FieldType.ratingfield, { scale: 5 }), value: 4 },
  {
    type: FieldType.lookupfield,
    params: showing(FieldType.statusfield, { choices }),
    value: [[{ value: 'progress' }], [], [{ value: 'backlog' }]],
    long: [[{ value: 'progress' }], [{ value: 'review' }], [{ value: 'backlog' }]],
  },
  {
    type: FieldType.lookupfield,
    params: showing(FieldType.multipleselectfield, { choices, display_format: 'colored_pill' }),
    value: [[['progress']], [['backlog', 'progress']]],
  },
  { type: FieldType.lookupfield, params: showing(FieldType.percentcompletefield), value: [[40], [80]] },
  { type: FieldType.lookupfield, value: [[40]] },
  { type: FieldType.unknownfield, value: 1 },
];

/** Values of no type, or of another one: old records may have them. */
export const strangeValues = [
  undefined,
  null,
  '',
  'text',
  0,
  -1.5,
  true,
  [],
  {},
  [null],
  [{}],
  [[]],
  [['x']],
  { value: {} },
  new Date(),
];
