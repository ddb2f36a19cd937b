/*
 * Creates one table and writes `count` generated records straight into the record store. A
 * SolutionBuilder makes the table, a template record and two reports, while the stored records are
 * copies of that template with their own ids and autonumbers. Because they bypass the builder, the
 * table's next autonumber is set by hand once they are written. Ids depend only on the record
 * number, and the id of record 1 tells a later call that the table is already there.
 */
import { makeField } from '../applications/newApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Solution } from '../data/types.ts';
import { priorityChoices, statusChoices } from '../fields/registry.ts';
import { rankOf } from '../records/emptyRecord.ts';
import { choices } from './choices.ts';
import { ago, day, noDate } from './dates.ts';
import type { Team } from './people.ts';
import { SolutionBuilder } from './SolutionBuilder.ts';
import { sortedBy } from './viewSettings.ts';

const subjects = ['Invoice', 'Order', 'Delivery', 'Return', 'Quote', 'Contract', 'Inspection', 'Survey'];
const places = [
  'Portland',
  'Seattle',
  'Berlin',
  'Madrid',
  'London',
  'Milan',
  'Dublin',
  'Osaka',
  'Krakow',
  'Oslo',
];

const cities: [name: string, latitude: number, longitude: number][] = [
  ['Portland', 45.52, -122.68],
  ['Chicago', 41.88, -87.63],
  ['Berlin', 52.52, 13.4],
  ['Madrid', 40.42, -3.7],
  ['Osaka', 34.69, 135.5],
];

/** A point up to some hundred kilometres from a city; the last numbers have none. */
function locationOf(number: number, count: number) {
  // Record 1 gets Chicago and record 5 Portland. The distance is in degrees: with a count of 1000,
  // record 250 lies 3 * √0.25 = 1.5 degrees from its city, and records 981 to 1000 get empty
  // strings for both coordinates.
  const [city, latitude, longitude] = cities[number % cities.length]!;
  // The golden angle scatters the points evenly.
  const [angle, distance] = [number * 2.39996, 3 * Math.sqrt(number / count)];
  const isPlaced = number <= count * 0.98;
  return {
    location_city: city,
    location_latitude: isPlaced ? (latitude + distance * Math.sin(angle)).toFixed(4) : '',
    location_longitude: isPlaced ? (longitude + distance * Math.cos(angle)).toFixed(4) : '',
    sys_root: city,
  };
}

/**
 * Gives 24 characters: a 5, then the number as 23 hex digits, so 255 becomes 5, 21 zeros and ff.
 */
const idOf = (number: number) => `5${number.toString(16).padStart(23, '0')}`;

/** Creates "Large table", with many field types. One that exists stays as members have changed it. */
export function seedLargeTable(data: PlatformData, team: Team, solution: Solution, count: number) {
  // Record 1 stands for the whole table. While it exists, nothing below runs, so a different count
  // has no effect either.
  if (data.records.get(idOf(1))) return;
  const builder = new SolutionBuilder(data, team, solution);
  const { random } = builder;
  // Assign nothing to the demo member, whose My Work would be flooded.
  const members = builder.members.slice(1);
  const table = builder.table('Large table', 'database', [
    makeField('title', 'Title', 'recordtitlefield', { primary: true, required: true }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('priority', 'Priority', 'singleselectfield', { choices: priorityChoices }),
    makeField('regions', 'Regions', 'multipleselectfield', { choices: choices(places) }),
    makeField('assigned_to', 'Assigned To', 'userfield'),
    makeField('due_date', 'Due Date', 'duedatefield', { linked_field: 'status' }),
    makeField('received', 'Received', 'datefield'),
    makeField('amount', 'Amount', 'currencyfield'),
    makeField('quantity', 'Quantity', 'numberfield'),
    makeField('progress', 'Progress', 'percentcompletefield'),
    makeField('rating', 'Rating', 'ratingfield'),
    makeField('is_paid', 'Paid', 'yesnofield'),
    makeField('reference', 'Reference', 'textfield'),
    makeField('location', 'Location', 'addressfield'),
  ]);
  // Serves only as a template that supplies the properties the loop doesn't set. It is removed
  // from the store at once, or the table would show an untitled row, but the object itself stays
  // usable.
  const base = builder.record(table, { title: '' });
  data.records.remove(base.id);
  const regionValues = choices(places).map((choice) => choice.value);
  for (let number = 1; number <= count; number++) {
    // One stamp is used for creation, last update and status change, so the three agree within a
    // record.
    const stamp = { by: random.pick(members), on: ago(random.whole(1, 400)) };
    data.records.put({
      ...base,
      id: idOf(number),
      autonumber: number,
      ranking: { default: rankOf(number) },
      first_created: stamp,
      last_updated: stamp,
      title: `${random.pick(subjects)} ${String(number).padStart(5, '0')} ${random.pick(places)}`,
      status: { value: random.pick(statusChoices).value, updated_on: stamp.on },
      priority: random.pick(priorityChoices).value,
      regions: random.chance(0.5) ? [random.pick(regionValues)] : [],
      assigned_to: random.chance(0.9) ? [random.pick(members)] : [],
      due_date: { from_date: noDate, to_date: day(random.whole(-40, 120)) },
      received: day(-random.whole(0, 400)),
      amount: (random.whole(500, 900_000) / 100).toFixed(2),
      quantity: random.whole(1, 500),
      progress: random.whole(0, 20) * 5,
      rating: random.whole(0, 5),
      is_paid: random.chance(0.6),
      reference: `R-${random.whole(10_000, 99_999)}`,
      location: locationOf(number, count),
    });
  }
  // With a count of 5000 the records hold autonumbers 1 to 5000, and the next one added must get
  // 5001 to stay unique.
  data.applications.update(table.id, { next_autonumber: count + 1 });
  // Location is left out here because the map report below shows it.
  const fields = table.structure
    .filter((field) => field.params.system !== true && field.slug !== 'location')
    .map((field) => field.slug);
  builder.report(table, 'All Records', { fields, state: sortedBy(['title']) });
  builder.report(table, 'Map of Records', {
    view_mode: 'map',
    fields: ['title'],
    state: { locationByWindow: { selectedFieldSlug: 'location' } },
  });
}
