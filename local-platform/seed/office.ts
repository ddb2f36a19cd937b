/*
 * Builds a solution with tables for equipment, office requests and job candidates, fills them with
 * records and adds five reports. The tables come first, since the request table refers to the
 * equipment table by id, and the equipment records come before the requests that link to them.
 * Choice values are written into the records as plain strings, so they have to match the choices
 * declared with the tables. The lists at the top are walked by index with a remainder, which
 * repeats titles and names in a fixed pattern, while the builder's random source fills many other
 * fields.
 */
import { makeField } from '../applications/newApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { statusChoices } from '../fields/registry.ts';
import { choices } from './choices.ts';
import { day } from './dates.ts';
import type { Team } from './people.ts';
import { illustration, storeFile } from './pictures.ts';
import { SolutionBuilder } from './SolutionBuilder.ts';
import { groupedBy, sortedBy } from './viewSettings.ts';

const devices = [
  'MacBook Pro 14"',
  'Studio Display',
  'iPad Air',
  'ThinkPad X1',
  'Canon EOS R6',
  'Color printer',
  'Meeting camera',
];
/**
 * Runs parallel to the devices: the kind at an index belongs to the device at the same index, so
 * both lists must change together. Laptop and Camera occur twice, and the table definition removes
 * the duplicates, which leaves five choices.
 */
const kinds = ['Laptop', 'Display', 'Tablet', 'Laptop', 'Camera', 'Printer', 'Camera'];
const firstNames = [
  'Amara',
  'Ben',
  'Clara',
  'Dev',
  'Elif',
  'Finn',
  'Gita',
  'Hugo',
  'Ines',
  'Jack',
  'Kira',
  'Leon',
];
/**
 * With 12 first names and 8 last names, stepping through this list by three gives 24 different
 * pairs before one repeats, exactly as many as there are candidates. Another list length can bring
 * duplicate names.
 */
const lastNames = ['Adeyemi', 'Berg', 'Castro', 'Dimitrov', 'Evans', 'Fischer', 'Grant', 'Haddad'];
const positions = ['Frontend Developer', 'Illustrator', 'Project Coordinator', 'Content Designer'];
const requests = [
  'New chair for the meeting room',
  'Broken coffee machine',
  'Access card lost',
  'Book a room for the client visit',
  'Replace the air filter',
  'Order paper samples',
  'Plants for the entrance',
  'Parking space for guests',
  'Move two desks',
  'Repair the blinds',
  'First-aid kit is empty',
  'Update the emergency plan',
  'Quieter door closer',
  'Bicycle stands',
  'Bigger fridge',
  'Lamp above the cutting table',
  'Renew the fire extinguishers',
  'Whiteboard markers',
  'Storage for sample books',
  'Water filter subscription',
  'New door sign',
  'Window cleaning',
];

/** Help texts are written in the web app, so this one has everything that they may contain. */
function helpText(data: PlatformData) {
  // The id is that of the stored file reference, not the file's handle, and goes into the image
  // address below. The html comes after the spread so that it replaces any html from richValue.
  // The image size of 240 by 135 keeps the 800 by 450 proportions of the illustration.
  const { id } = storeFile(data, 'Impression.svg', illustration(4, 'Five stars?'));
  return {
    ...richValue(paragraphs('How much did the candidate convince us?')),
    html:
      '<div class="rendered"><p>How much did the candidate <strong>convince</strong> us?</p>' +
      '<ol><li><p>Work samples</p><ol><li><p>Craft</p></li><li><p>Ideas</p></li></ol></li>' +
      '<li><p>Conversation</p></li></ol>' +
      '<p>Rate <span class="text-highlight">before you talk to the others</span>.</p>' +
      `<img src="/api/v1/shared-files/${id}/get_url/" width="240" height="135"></div>`,
  };
}

/** Internal matters of the studio. */
export function seedOffice(data: PlatformData, team: Team) {
  const builder = SolutionBuilder.start(data, team, {
    name: 'Office & Hiring',
    color: '#3EAC40',
    icon: 'building',
    description: 'Equipment, requests and the people who may join us.',
    owners: [0, 9],
  });
  const { random, members } = builder;
  // Has to exist before the request table, whose linked field needs its id. Serial numbers are
  // declared unique, so the records below must not repeat one.
  const equipmentTable = builder.table('Equipment', 'laptop', [
    makeField('title', 'Device', 'recordtitlefield', { primary: true, required: true }),
    makeField('inventory', 'Inventory ID', 'recordidfield'),
    makeField('kind', 'Kind', 'singleselectfield', { choices: choices([...new Set(kinds)]) }),
    makeField('serial', 'Serial Number', 'textfield', { unique: true, max_length: 20 }),
    makeField('used_by', 'Used By', 'userfield', { entries_allowed: 'single' }),
    makeField('address', 'Network Address', 'ipaddressfield'),
    makeField('bought_on', 'Bought On', 'datefield'),
    makeField('price', 'Price', 'currencyfield'),
    makeField('condition', 'Condition', 'ratingfield', {
      scale: 5,
      display_format: 'heart',
      color: '#EC506E',
    }),
    makeField('battery', 'Battery Health', 'percentcompletefield'),
  ]);
  // Each urgency choice gets an icon named after its value, such as dot-priority-low. The records
  // write low, normal and high directly, which fits only as long as choices() turns labels into
  // lower-case values.
  const requestTable = builder.table('Office Requests', 'inbox', [
    makeField('title', 'Request', 'recordtitlefield', { primary: true, required: true }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('urgency', 'Urgency', 'singleselectfield', {
      display_format: 'text_icon',
      new_choices_allowed: true,
      choices: choices(['Low', 'Normal', 'High']).map((choice) => ({
        ...choice,
        value_icon: `dot-priority-${choice.value}`,
        icon_type: 'icon',
      })),
    }),
    makeField('assigned_to', 'Assigned To', 'userfield'),
    makeField('equipment', 'Equipment', 'linkedrecordfield', { linked_application: equipmentTable.id }),
    makeField('votes', 'Me Too', 'votefield'),
    makeField('cost', 'Estimated Cost', 'currencyfield'),
  ]);
  // Hired is stored as "complete", and both Hired and Declined count as complete, since either one
  // ends an application. Building the Impression field also stores the picture for its help text.
  const candidateTable = builder.table('Candidates', 'user-plus', [
    makeField('title', 'Candidate', 'recordtitlefield', { primary: true, required: true }),
    makeField('name', 'Name', 'fullnamefield'),
    makeField('position', 'Position', 'singleselectfield', { choices: choices(positions) }),
    makeField('stage', 'Stage', 'statusfield', {
      choices: [
        { label: 'Applied', value: 'applied', value_color: '#6A849B', value_order: 1, is_complete: false },
        {
          label: 'Interview',
          value: 'interview',
          value_color: '#3A86FF',
          value_order: 2,
          is_complete: false,
        },
        { label: 'Trial Day', value: 'trial', value_color: '#FFB938', value_order: 3, is_complete: false },
        { label: 'Hired', value: 'complete', value_color: '#3EAC40', value_order: 4, is_complete: true },
        { label: 'Declined', value: 'declined', value_color: '#FF5757', value_order: 5, is_complete: true },
      ],
    }),
    makeField('email', 'Email', 'emailfield', { unique: true }),
    makeField('phone', 'Phone', 'phonefield'),
    makeField('interviewers', 'Interviewers', 'userfield'),
    makeField('interview_on', 'Interview', 'datefield', { include_time: true }),
    makeField('impression', 'Impression', 'ratingfield', { scale: 5, help_doc: helpText(builder.data) }),
    makeField('salary', 'Expected Salary', 'currencyfield', { precision: 0 }),
  ]);

  // Index 8 gives the second device again, as "Studio Display #2" with kind display, serial
  // NS-1056 and an address ending in 28. The serial rises by 7 with each index, so it stays
  // unique. The records are kept in an array because the requests pick from them.
  const equipment = Array.from({ length: 32 }, (_, index) =>
    builder.record(equipmentTable, {
      title: `${devices[index % devices.length] ?? ''} #${Math.floor(index / devices.length) + 1}`,
      kind: kinds[index % kinds.length]?.toLowerCase(),
      serial: `NS-${1000 + index * 7}`,
      used_by: random.chance(0.8) ? [random.pick(members.slice(0, 12))] : [],
      address: [{ address: `192.168.1.${20 + index}`, country_code: '' }],
      bought_on: day(-random.whole(30, 1500)),
      price: `${random.whole(150, 2900)}.00`,
      condition: random.whole(2, 5),
      battery: random.whole(60, 100),
    }),
  );
  requests.forEach((title, index) => {
    // Each vote holds a member's id and the first ten characters of the date, without the time. A
    // request without an estimate stores null as its cost, not zero.
    const request = builder.record(requestTable, {
      title,
      status: random.pick(statusChoices).value,
      urgency: random.pick(['low', 'normal', 'high']),
      assigned_to: random.chance(0.7) ? [members[9]] : [],
      votes: {
        votes: random
          .some(members, random.whole(0, 5))
          .map((user_id) => ({ user_id, date: day(-2).date.slice(0, 10) })),
      },
      cost: random.chance(0.6) ? `${random.whole(10, 400)}.50` : null,
    });
    // Links the requests at indexes 1, 5, 9, 13, 17 and 21 to one random piece of equipment. The
    // link is made after the request is created because it needs the finished record.
    if (index % 4 === 1) builder.link(request, 'equipment', random.some(equipment, 1));
  });
  for (let index = 0; index < 24; index++) {
    // Index 1 pairs the second first name with the fourth last name, and index 13 pairs the same
    // first name with the eighth.
    const first_name = firstNames[index % firstNames.length] ?? '';
    const last_name = lastNames[(index * 3) % lastNames.length] ?? '';
    // The index in the email keeps the unique field free of duplicates even if two names were
    // equal. Phone endings run from 0110 to 0133, and the two digits hold for up to 90 candidates.
    // "applied" stands twice in the stage list to make it more likely than the others.
    builder.record(candidateTable, {
      title: `${first_name} ${last_name}`,
      name: { title: '', first_name, middle_name: '', last_name },
      position: choices(positions)[index % positions.length]?.value,
      stage: random.pick(['applied', 'applied', 'interview', 'trial', 'complete', 'declined']),
      email: [`${first_name}.${last_name}${index}@mail.example`.toLowerCase()],
      phone: [
        {
          phone_country: 'US',
          phone_number: `(971) 555-01${10 + index}`,
          phone_extension: '',
          phone_type: 2,
        },
      ],
      interviewers: random.some(members.slice(0, 8), 2),
      interview_on: { ...day(random.whole(-20, 20)) },
      impression: random.whole(0, 5),
      salary: String(random.whole(42, 95) * 1000),
    });
  }

  builder.report(equipmentTable, 'All Equipment', {
    fields: [
      'title',
      'inventory',
      'kind',
      'serial',
      'used_by',
      'address',
      'bought_on',
      'price',
      'condition',
      'battery',
    ],
    state: sortedBy(['title']),
  });
  builder.report(equipmentTable, 'By Person', {
    fields: ['title', 'kind', 'serial'],
    state: groupedBy('used_by'),
  });
  // The creation and update fields are not declared with the table above; they are named here by
  // their slugs. Sorting by creation in descending order puts the newest request first.
  builder.report(requestTable, 'All Requests', {
    fields: [
      'title',
      'status',
      'urgency',
      'assigned_to',
      'votes',
      'equipment',
      'cost',
      'first_created',
      'last_updated',
    ],
    state: sortedBy(['first_created', 'desc']),
  });
  // The stage supplies the board's columns, so it isn't listed among the fields of the cards. Its
  // slug must match the status field of the candidate table.
  builder.report(candidateTable, 'Hiring Board', {
    view_mode: 'kanban',
    fields: ['title', 'position', 'impression', 'interview_on'],
    state: { stackByWindow: { columnFieldSlug: 'stage', swimlaneFieldSlug: null, opened: false } },
  });
  builder.report(candidateTable, 'All Candidates', {
    fields: [
      'title',
      'position',
      'stage',
      'email',
      'phone',
      'interviewers',
      'interview_on',
      'impression',
      'salary',
    ],
    state: groupedBy('position'),
  });
  // Hands over the builder and the tables so that a caller can add to this solution. The records
  // are not returned.
  return { builder, equipmentTable, requestTable, candidateTable };
}
