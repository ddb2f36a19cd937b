/*
 * Keeps one table, keyed by the type name that fields carry, with the icon, kind, default
 * parameters and family of each type. The constants before it are building blocks that its entries
 * refer to, and two functions derive their results from it: defaultParams lays an entry's
 * parameters over the common ones, and fieldsRegistry uses that to describe the whole table for
 * the API. Other code reads the table directly: readField refuses a type that is no key of it, and
 * unlinkTable takes from it how long a short text may be. The shared objects must not be changed
 * in place.
 */
import { comparisonOptions, type ComparisonKind } from './comparisons.ts';

interface FieldTypeEntry {
  icon: string;
  /**
   * Decides both which comparisons and which sort labels the API offers. Types that hold quite
   * different values can share a kind: a formula, a time and a rating are all sorted as numbers.
   */
  kind: ComparisonKind;
  /**
   * Laid over the common parameters, so a key given here wins over the same key there. An entry
   * without any, such as signaturefield, leaves a new field with just the common ones.
   */
  params?: { [key: string]: unknown };
  /** Fields can be converted to types of the same family, and to some others. */
  family?: 'text' | 'number' | 'choice' | 'date';
  /**
   * Goes into the API entry beside params and not into them, so a new field does not get these as
   * settings of its own. It is spread last there: a key such as migrations would replace the
   * computed one.
   */
  extra?: { [key: string]: unknown };
}

const priorityColors = { urgent: '#ff5757', high: '#FF9210', normal: '#3EAC40', low: '#6A849B' };

/**
 * A value can differ from its label, as "In Process" has in_progress, so look choices up by value.
 * The array itself is the default of statusfield: copy it before changing it.
 */
export const statusChoices = [
  { label: 'Backlog', value: 'backlog', value_color: '#6A849B', value_order: 1, is_complete: false },
  { label: 'In Process', value: 'in_progress', value_color: '#3A86FF', value_order: 2, is_complete: false },
  {
    label: 'Ready for Review',
    value: 'ready_for_review',
    value_color: '#FFB938',
    value_order: 3,
    is_complete: false,
  },
  { label: 'Complete', value: 'complete', value_color: '#3EAC40', value_order: 4, is_complete: true },
];

/**
 * Ascending value_order runs from the most to the least urgent. Unlike the status choices, these
 * have no is_complete.
 */
export const priorityChoices = [
  { label: 'Urgent', value: 'urgent', value_color: priorityColors.urgent, value_order: 1 },
  { label: 'High', value: 'high', value_color: priorityColors.high, value_order: 2 },
  { label: 'Normal', value: 'normal', value_color: priorityColors.normal, value_order: 3 },
  { label: 'Low', value: 'low', value_color: priorityColors.low, value_order: 4 },
];

const defaultChoices = [
  { label: 'Choice 1', value: 'choice_1', value_color: '#3A86FF', value_order: 1 },
  { label: 'Choice 2', value: 'choice_2', value_color: '#3EAC40', value_order: 2 },
  { label: 'Choice 3', value: 'choice_3', value_color: '#FF9210', value_order: 3 },
];

/**
 * Single and multiple selects refer to this same object, which is why defaultParams has to copy it
 * before a field gets it.
 */
const selectParams = { choices: defaultChoices, control_type: 'dropdown' };

/**
 * The values are the texts "true" and "false", not booleans.
 */
const yesNoChoices = [
  { label: 'Yes', value: 'true', value_order: 1 },
  { label: 'No', value: 'false', value_order: 2 },
];

/**
 * Values come from the position: "Mr." is "1" and "Dr." is "5". A title put in between would move
 * those after it to other values, so add new ones at the end.
 */
const nameTitleChoices = ['Mr.', 'Mrs.', 'Ms.', 'Miss', 'Dr.'].map((label, index) => ({
  label,
  value: String(index + 1),
  value_order: index + 1,
}));

/**
 * Both the choices and the nested parts of socialnetworkfield are made from this list: "Facebook"
 * gives the choice "1" and the part facebook_username. Another order changes the values of the
 * choices, another spelling the slugs.
 */
const socialNetworks = ['Facebook', 'Twitter', 'Instagram', 'Linkedin'];

/**
 * The order matters: addressfield displays the first six by default, up to the country, while
 * longitude and latitude are just nested. A part inserted earlier would push the country out of
 * those six.
 */
const addressParts = [
  ['location_address', 'Address'],
  ['location_address2', 'Address 2'],
  ['location_city', 'City'],
  ['location_state', 'State'],
  ['location_zip', 'ZIP'],
  ['location_country', 'Country'],
  ['location_longitude', 'Longitude'],
  ['location_latitude', 'Latitude'],
];

/**
 * The display_fields of fullnamefield repeat these slugs by hand, so a part added here is nested
 * but not displayed by default until it is added there too.
 */
const nameParts = [
  ['title', 'Title'],
  ['first_name', 'First Name'],
  ['middle_name', 'Middle Name'],
  ['last_name', 'Last Name'],
];

/**
 * readNumber accepts the code, the sign and the sign without its letters around an amount: for CAD
 * these are "CAD", "CA$" and "$". A sign made of letters alone, like "kr", leaves nothing in the
 * third form, which is then dropped.
 */
export const currencies = [
  ['USD', '$', 'US Dollar'],
  ['EUR', '€', 'Euro'],
  ['GBP', '£', 'British Pound'],
  ['CHF', 'CHF', 'Swiss Franc'],
  ['JPY', '¥', 'Japanese Yen'],
  ['CAD', 'CA$', 'Canadian Dollar'],
  ['AUD', 'A$', 'Australian Dollar'],
  ['SEK', 'kr', 'Swedish Krona'],
  ['PLN', 'zł', 'Polish Zloty'],
  ['INR', '₹', 'Indian Rupee'],
].map(([code, sign, name]) => ({ code, sign, name }));

/**
 * Labels are the values with a capital first letter, so "pdf" is shown as "Pdf".
 */
const fileTypes = [
  'image',
  'video',
  'music',
  'word',
  'spreadsheet',
  'powerpoint',
  'pdf',
  'archive',
  'other',
].map((value) => ({ label: value.charAt(0).toUpperCase() + value.slice(1), value }));

/** The default parameters and available comparisons of each field type. */
export const fieldTypes: { [type: string]: FieldTypeEntry } = {
  recordtitlefield: { icon: 'title', kind: 'text', params: { primary: true, max_length: 250 } },
  textfield: { icon: 'text', kind: 'text', family: 'text', extra: { default_max_length: 500 } },
  /** A part of an address or a name. */
  textnestedfield: { icon: 'text', kind: 'text' },
  textareafield: { icon: 'textarea', kind: 'text', family: 'text', extra: { default_max_length: 10_000 } },
  richtextareafield: { icon: 'kavrodoc', kind: 'presence' },
  emailfield: { icon: 'email', kind: 'text', family: 'text', params: { entries_allowed: 'multiple' } },
  linkfield: {
    icon: 'link',
    kind: 'text',
    family: 'text',
    params: { display_format: 'link_with_favicon', entries_allowed: 'multiple' },
  },
  phonefield: {
    icon: 'phone',
    kind: 'text',
    family: 'text',
    params: { display_format: 'number_with_flag', entries_allowed: 'multiple', default_country: '' },
  },
  ipaddressfield: { icon: 'internet-protocol', kind: 'text', params: { entries_allowed: 'multiple' } },
  recordidfield: { icon: 'text', kind: 'text', params: { edit_values: false } },
  colorpickerfield: { icon: 'color-picker', kind: 'text', params: { display_format: 'hex' } },
  numberfield: {
    icon: 'number',
    kind: 'number',
    family: 'number',
    params: { precision: 0, separator: true, allow_negative: true },
  },
  currencyfield: {
    icon: 'currency',
    kind: 'number',
    family: 'number',
    params: { precision: 2, separator: true, allow_negative: true, currency: 'USD' },
    // A minus, 16 digits, a point and 6 decimals.
    extra: { currencies, default_max_length: 24 },
  },
  percentfield: {
    icon: 'percent',
    kind: 'number',
    family: 'number',
    params: { precision: 0, separator: false, allow_negative: true },
  },
  percentcompletefield: {
    icon: 'progress',
    kind: 'number',
    family: 'number',
    params: { gradient_color: 'green' },
  },
  numbersliderfield: {
    icon: 'number',
    kind: 'number',
    family: 'number',
    params: { min_value: 0, max_value: 100, value_increment: 1, color: '#3A86FF', precision: 0 },
  },
  ratingfield: {
    icon: 'rating',
    kind: 'number',
    family: 'number',
    params: { scale: 5, display_format: 'star', color: '#FFB938', include_labels: false },
  },
  votefield: { icon: 'vote', kind: 'number', params: { color: '#3A86FF', show_vote_list: true } },
  autonumberfield: {
    icon: 'autonumber',
    kind: 'number',
    params: { include_labels: false, prefix: '', suffix: '', leading_zeros: 0, starting_number: 1 },
  },
  commentscountfield: { icon: 'commentscountfield', kind: 'number' },
  countfield: { icon: 'count', kind: 'number' },
  rollupfield: { icon: 'rollup', kind: 'number', params: { function: 'sum' } },
  lookupfield: { icon: 'lookup', kind: 'text' },
  formulafield: { icon: 'formula', kind: 'number' },
  statusfield: { icon: 'status', kind: 'status', family: 'choice', params: { choices: statusChoices } },
  singleselectfield: { icon: 'link', kind: 'choice', family: 'choice', params: selectParams },
  multipleselectfield: { icon: 'link', kind: 'list', family: 'choice', params: selectParams },
  tagsfield: { icon: 'hashtag', kind: 'list', params: { choices: [], tag_type: 'public' } },
  yesnofield: {
    icon: 'yes-and-no',
    kind: 'yesNo',
    family: 'choice',
    params: { choices: yesNoChoices, display_format: 'round_toggle', color: '#3EAC40' },
  },
  userfield: {
    icon: 'link',
    kind: 'people',
    params: { entries_allowed: 'multiple', display_format: 'image_name' },
  },
  linkedrecordfield: { icon: 'linked-records-2', kind: 'people', params: { entries_allowed: 'multiple' } },
  datefield: {
    icon: 'date',
    kind: 'date',
    family: 'date',
    params: { display_format: 'standard', include_time: false },
  },
  daterangefield: {
    icon: 'date',
    kind: 'date',
    params: {
      display_format: 'standard',
      include_time: false,
      nested: [
        { slug: 'from_date', label: 'From', field_type: 'datefield', params: {} },
        { slug: 'to_date', label: 'To', field_type: 'datefield', params: {} },
      ],
    },
  },
  duedatefield: {
    icon: 'due-date',
    kind: 'dueDate',
    params: { display_format: 'standard', include_time: false },
  },
  timefield: { icon: 'time', kind: 'number' },
  durationfield: {
    icon: 'duration',
    kind: 'number',
    family: 'number',
    params: { display_format: 'standard', duration_format: 'hh:mm' },
  },
  timetrackingfield: { icon: 'time-tracking', kind: 'number', params: { display_format: 'pill' } },
  firstcreatedfield: {
    icon: '',
    kind: 'stamp',
    params: { date_format: 'days_ago', display_format: 'date and avatar' },
  },
  lastupdatedfield: {
    icon: '',
    kind: 'stamp',
    params: { date_format: 'days_ago', display_format: 'date and avatar' },
  },
  fullnamefield: {
    icon: 'full-name',
    kind: 'text',
    params: {
      max_length: 20,
      display_fields: ['title', 'first_name', 'middle_name', 'last_name'],
      choices: nameTitleChoices,
      nested: nested(nameParts),
    },
  },
  addressfield: {
    icon: 'address',
    kind: 'text',
    params: {
      include_map: true,
      display_fields: addressParts.slice(0, 6).map(([slug]) => slug),
      nested: nested(addressParts),
    },
  },
  socialnetworkfield: {
    icon: 'social-network',
    kind: 'text',
    params: {
      choices: socialNetworks.map((label, index) => ({ label, value: String(index + 1) })),
      nested: nested(socialNetworks.map((label) => [`${label.toLowerCase()}_username`, label])),
    },
  },
  checklistfield: { icon: 'checklist', kind: 'checklist', params: { color: '#3EAC40' } },
  subitemsfield: {
    icon: 'journal',
    kind: 'number',
    params: {
      structure: [{ slug: 'name', label: 'Name', field_type: 'textfield', icon: 'text', params: {} }],
      visible_fields: ['name'],
      field_views: [{ visible_fields: ['name'], sort_data: [] }],
    },
  },
  filefield: {
    icon: 'attachment',
    kind: 'file',
    params: { entries_allowed: 'multiple' },
    extra: { file_types: fileTypes },
  },
  signaturefield: { icon: 'signature', kind: 'presence' },
  buttonfield: { icon: 'button', kind: 'none' },
};

const common = { required: false, unique: false, hidden: false, help_doc: null };

/** The default parameters of a new field. */
export function defaultParams(type: string): { [key: string]: unknown } {
  // The copy keeps fields apart: without it, changing the choices of one new select would change
  // the defaults of all later ones. An unknown type gets the common parameters alone, as spreading
  // undefined adds nothing.
  return structuredClone({ ...common, ...fieldTypes[type]?.params });
}

/**
 * Kinds that are missing here, such as text, list and yesNo, get the alphabetical labels in
 * fieldsRegistry.
 */
const sortLabels: { [kind in ComparisonKind]?: [string, string] } = {
  number: ['1 ➔ 9', '9 ➔ 1'],
  date: ['Earliest ➔ Latest', 'Latest ➔ Earliest'],
  stamp: ['Earliest ➔ Latest', 'Latest ➔ Earliest'],
  dueDate: ['Earliest ➔ Latest', 'Latest ➔ Earliest'],
  choice: ['First ➔ Last', 'Last ➔ First'],
  status: ['First ➔ Last', 'Last ➔ First'],
};

/** Types of other families that a field can get; all others become texts. */
const othersFor: { [type: string]: string[] | undefined } = {
  textfield: ['numberfield', 'currencyfield'],
  textareafield: ['numberfield', 'currencyfield'],
  emailfield: [],
  linkfield: [],
  phonefield: [],
};

/** The registry of field types in the format of the API. */
export function fieldsRegistry() {
  const entries = Object.entries(fieldTypes).map(([type, entry]) => {
    const [ascending, descending] = sortLabels[entry.kind] ?? ['A ➔ Z', 'Z ➔ A'];
    // The check for undefined is needed because types without a family would otherwise count as
    // relatives of each other.
    const relatives = Object.keys(fieldTypes).filter(
      (other) => other !== type && entry.family !== undefined && fieldTypes[other]?.family === entry.family,
    );
    // A numberfield gets the six other number types and then textfield; a datefield, alone in its
    // family, gets just textfield; a votefield, without a family, gets nothing. The empty lists in
    // othersFor are not replaced by the fallback, so an emailfield does not name textfield twice:
    // it is a relative already.
    const migrations = [...relatives, ...(othersFor[type] ?? (entry.family ? ['textfield'] : []))];
    const value = {
      params: defaultParams(type),
      comparisons_options: comparisonOptions(entry.kind),
      sorts_options: [
        { label: ascending, value: 'asc' },
        { label: descending, value: 'desc' },
      ],
      migrations,
      ...entry.extra,
    };
    return [type, value];
  });
  return Object.fromEntries(entries);
}

/**
 * Has to stay a function declaration: it is called while fieldTypes is being built further up,
 * where a constant defined here could not be used yet. Parts are pairs of slug and label, in that
 * order.
 */
function nested(parts: string[][]) {
  return parts.map(([slug, label]) => ({ slug, label, field_type: 'textnestedfield', params: {} }));
}
