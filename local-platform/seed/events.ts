/*
 * Builds a marketing solution with tables for campaigns, their content and events, fills them with
 * made-up records and adds reports on them. The tables come first, then the campaigns, and only
 * then the posts and events, because these are linked to campaign records that must already exist.
 * Dates are offsets from the day of seeding, so the data stays current whenever it is created. The
 * lists of names at the top are walked through with a modulo, while most other values are drawn
 * from the builder's random source.
 */
import { makeField } from '../applications/newApplication.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { RecordData } from '../data/types.ts';
import { statusChoices } from '../fields/registry.ts';
import { choices } from './choices.ts';
import { day, moment, noDate } from './dates.ts';
import type { Team } from './people.ts';
import { illustration, storeFile } from './pictures.ts';
import { SolutionBuilder } from './SolutionBuilder.ts';
import { calendarOf, groupedBy, sortedBy } from './viewSettings.ts';

/**
 * Serves as the choices of two fields, the channels of a campaign and the channel of a post, so a
 * change here reaches both tables.
 */
const channels = ['Newsletter', 'Blog', 'Instagram', 'LinkedIn', 'Podcast', 'Video'];
/**
 * The order matters: the records are created in this order, and the events use one index for both
 * this list and the records.
 */
const campaigns = [
  'Spring showcase',
  'Studio open days',
  'Hiring season',
  'Case study series',
  'Ten years of Northstar',
  'Sustainable packaging',
  'Design for accessibility',
  'Winter greetings',
  'Partner programme',
  'Illustration week',
  'Founders breakfast',
  'Portfolio refresh',
  'Summer school',
  'Local makers',
  'Prototype clinic',
  'Typography month',
  'Open source Friday',
  'Research digest',
  'Client stories',
  'Behind the scenes',
];
/**
 * Openings that are completed by a campaign title, as in 'Invitation to Case study series'. An
 * entry therefore has to end where a title can follow.
 */
const posts = [
  'What we learned from',
  'Five questions about',
  'A look back at',
  'Invitation to',
  'The making of',
  'Reading list for',
  'Numbers behind',
  'Checklist for',
  'Interview about',
  'Announcing',
];
/**
 * Coordinates are kept as numbers so that the events can shift them a little before they are
 * turned into text.
 */
const venues: [name: string, city: string, latitude: number, longitude: number][] = [
  ['The Armory', 'Portland', 45.5245, -122.6821],
  ['Pier 27', 'San Francisco', 37.8053, -122.4036],
  ['Fotografiska', 'Stockholm', 59.3179, 18.0856],
  ['Kulturbrauerei', 'Berlin', 52.5395, 13.4133],
  ['Somerset House', 'London', 51.5111, -0.1171],
  ['Matadero', 'Madrid', 40.392, -3.6975],
  ['Base Milano', 'Milan', 45.4517, 9.1656],
];
/**
 * Events store the lower-case form as the value of their format, so an entry should be a single
 * word that still matches its choice.
 */
const formats = ['Workshop', 'Talk', 'Breakfast', 'Exhibition', 'Webinar'];

/** Campaigns, their publications, and events. */
export function seedEvents(data: PlatformData, team: Team) {
  const builder = SolutionBuilder.start(data, team, {
    name: 'Marketing & Events',
    color: '#FF9210',
    icon: 'bullhorn',
    description: 'What we tell the world, and where we meet it.',
    owners: [0, 5],
  });
  const { random, members } = builder;
  // The content field names its counterpart but no linked application yet, because the content
  // table is created after this one and has no id at this point.
  const campaignTable = builder.table('Campaigns', 'bullseye', [
    makeField('title', 'Campaign', 'recordtitlefield', { primary: true, required: true }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('channels', 'Channels', 'multipleselectfield', { choices: choices(channels) }),
    makeField('owner', 'Owner', 'userfield', { entries_allowed: 'single' }),
    makeField('period', 'Period', 'daterangefield'),
    makeField('budget', 'Budget', 'currencyfield', { currency: 'EUR', precision: 0 }),
    makeField('reach', 'Reach', 'numberfield'),
    makeField('confidence', 'Confidence', 'numbersliderfield'),
    makeField('content', 'Content', 'linkedrecordfield', { symmetric_field: 'campaign' }),
    makeField('summary', 'Summary', 'textareafield'),
  ]);
  // The other half of the link: each post belongs to a single campaign, and the symmetric fields
  // 'campaign' and 'content' refer to each other.
  const contentTable = builder.table('Content Calendar', 'calendar-days', [
    makeField('title', 'Headline', 'recordtitlefield', { primary: true, required: true }),
    makeField('campaign', 'Campaign', 'linkedrecordfield', {
      linked_application: campaignTable.id,
      symmetric_field: 'content',
      entries_allowed: 'single',
    }),
    makeField('channel', 'Channel', 'singleselectfield', { choices: choices(channels) }),
    makeField('status', 'Status', 'statusfield', { choices: statusChoices }),
    makeField('author', 'Author', 'userfield', { entries_allowed: 'single' }),
    makeField('publish_on', 'Publish On', 'datefield', { include_time: true }),
    makeField('due_date', 'Draft Due', 'duedatefield', { linked_field: 'status' }),
    makeField('words', 'Words', 'numberfield'),
    makeField('link', 'Published At', 'linkfield'),
    makeField('picture', 'Picture', 'filefield'),
  ]);
  // The free seats are a formula over two other fields, so the records below set seats and booked
  // but not free. The nested field describes the result as a number. Unlike the content table, the
  // link to campaigns names no symmetric field.
  const eventTable = builder.table('Events', 'ticket', [
    makeField('title', 'Event', 'recordtitlefield', { primary: true, required: true }),
    makeField('format', 'Format', 'singleselectfield', { choices: choices(formats) }),
    makeField('when', 'When', 'daterangefield', { include_time: true }),
    makeField('doors', 'Doors Open', 'timefield'),
    makeField('venue', 'Venue', 'addressfield'),
    makeField('host', 'Hosts', 'userfield'),
    makeField('seats', 'Seats', 'numberfield'),
    makeField('booked', 'Booked', 'numberfield'),
    makeField('free', 'Free Seats', 'formulafield', {
      formula: '{seats} - {booked}',
      target_field_structure: makeField('free', 'Free Seats', 'numberfield'),
    }),
    makeField('is_public', 'Open to All', 'yesnofield'),
    makeField('campaigns', 'Campaigns', 'linkedrecordfield', { linked_application: campaignTable.id }),
  ]);
  // Closes the circle between the two tables now that the content table has an id. Only the
  // content field is rebuilt, with its other params kept; the remaining fields are passed on as
  // they are.
  data.applications.update(campaignTable.id, {
    structure: campaignTable.structure.map((field) =>
      field.slug === 'content'
        ? { ...field, params: { ...field.params, linked_application: contentTable.id } }
        : field,
    ),
  });

  const campaignRecords = campaigns.map((title) => {
    // Start of the period in days from today; a negative number lies in the past. With a start of
    // -10 and a length of 20 the campaign began ten days ago and ends in ten days.
    const start = random.whole(-60, 60);
    // The drawn numbers are scaled to give round figures: 8 becomes a budget of '2000', which is
    // stored as text, and 50 becomes a reach of 5000, stored as a number. Owners come from the
    // members at positions 3 to 11.
    return builder.record(campaignTable, {
      title,
      status: random.pick(statusChoices).value,
      channels: random.some(choices(channels), random.whole(1, 3)).map((choice) => choice.value),
      owner: [random.pick(members.slice(3, 12))],
      period: { from_date: day(start), to_date: day(start + random.whole(7, 40)) },
      budget: String(random.whole(2, 40) * 250),
      reach: random.whole(4, 900) * 100,
      confidence: random.whole(2, 10) * 10,
      summary: `${title}: one message, told well, on the channels that our clients read.`,
    });
  });
  // The 44 posts go round the 20 campaigns, so the first four campaigns get three posts and the
  // others two. The openings repeat after ten, so from index 20 on the titles repeat too, and a
  // title does not identify a post.
  for (let index = 0; index < 44; index++) {
    const campaign = campaignRecords[index % campaignRecords.length] as RecordData;
    // Days from today, and the one number that keeps a post consistent. At -10 the post is
    // complete, has a link, and its draft was due 13 days ago. At 5 it is still in one of the open
    // states, has no link, and its draft is due in two days.
    const offset = random.whole(-25, 35);
    const title = `${posts[index % posts.length] ?? ''} ${campaign.title}`;
    // Every fourth post, starting with the first, gets a picture, which makes eleven in all. The
    // file is stored while the record's values are being put together, so it exists before the
    // record that refers to it. Both conditions on the offset use the same limit of -2, so a post
    // has a link exactly when it is complete.
    const post = builder.record(contentTable, {
      title,
      channel: random.pick(choices(channels)).value,
      status: offset < -2 ? 'complete' : random.pick(['backlog', 'in_progress', 'ready_for_review']),
      author: [random.pick(members.slice(2, 12))],
      publish_on: moment(offset, random.whole(7, 16), random.pick([0, 30])),
      due_date: { from_date: noDate, to_date: day(offset - 3) },
      words: random.whole(3, 24) * 50,
      link: offset < -2 ? [`https://www.northstar.example/journal/${index + 1}`] : [],
      picture: index % 4 === 0 ? [storeFile(data, `${title}.svg`, illustration(index + 5, title))] : [],
    });
    // The link is made after the record exists, since it joins two records. That is why the
    // campaign is not among the values above.
    builder.link(post, 'campaign', [campaign]);
  }
  // Venues repeat after seven events and formats after five, so the pairs of the two keep changing
  // through all 22 events.
  for (let index = 0; index < 22; index++) {
    // The modulo keeps the index inside the list, which is what makes the cast to a full row
    // valid.
    const [venue, city, latitude, longitude] = venues[index % venues.length] as (typeof venues)[number];
    const format = formats[index % formats.length] ?? '';
    const offset = random.whole(-30, 60);
    // The start of the event in UTC. The end lies three hours later on the same day, and the doors
    // open half an hour before the start.
    const hour = random.whole(8, 17);
    const seats = random.whole(2, 30) * 10;
    // For a start at 9 the doors value is '08:30:00', with padStart keeping the hour at two
    // digits. The small shift by index keeps events at one venue apart on the map: the eighth
    // event returns to the first venue at latitude 45.528 instead of 45.5245. Booked seats are a
    // share of the seats, rounded down, so 50 seats and a share of 0.33 give 16.
    const event = builder.record(eventTable, {
      title: `${format}: ${campaigns[(index * 3) % campaigns.length] ?? ''}`,
      format: format.toLowerCase(),
      when: { from_date: moment(offset, hour), to_date: moment(offset, hour + 3) },
      doors: `${String(hour - 1).padStart(2, '0')}:30:00`,
      venue: {
        location_address: venue,
        location_address2: '',
        location_city: city,
        location_state: '',
        location_zip: '',
        location_country: '',
        location_latitude: String(latitude + index / 2000),
        location_longitude: String(longitude + index / 2000),
      },
      host: random.some(members.slice(0, 12), 2),
      seats,
      booked: Math.floor(seats * random.next()),
      is_public: random.chance(0.6),
    });
    // Uses the same step of three as the title, so the linked campaign is the one that the title
    // names. Three and twenty have no common factor, so the first twenty events reach twenty
    // different campaigns; the last two start again at the first and the fourth.
    builder.link(event, 'campaigns', [campaignRecords[(index * 3) % campaignRecords.length] as RecordData]);
  }

  builder.report(campaignTable, 'All Campaigns', {
    fields: ['title', 'status', 'owner', 'period', 'channels', 'budget', 'reach', 'confidence', 'content'],
    state: sortedBy(['title']),
  });
  builder.report(campaignTable, 'Campaigns by Status', {
    fields: ['title', 'owner', 'budget'],
    state: groupedBy('status'),
  });
  // Two date fields share this calendar, each with its own colour, so a post can be seen by its
  // publishing date and by its draft date.
  builder.report(contentTable, 'Publishing Calendar', {
    view_mode: 'calendar',
    fields: ['title', 'channel', 'author'],
    state: calendarOf(['publish_on', '#883CD0'], ['due_date', '#F1273F']),
  });
  // Combines sorting and grouping by spreading two partial states. If both ever set the same key,
  // the grouping would win because it comes last.
  builder.report(contentTable, 'All Content', {
    fields: ['title', 'campaign', 'channel', 'status', 'author', 'publish_on', 'due_date', 'words', 'link'],
    state: { ...sortedBy(['publish_on', 'desc']), ...groupedBy('channel') },
  });
  // The cover is chosen by the slug of the file field. Only every fourth post has a file there.
  builder.report(contentTable, 'Picture Wall', {
    view_mode: 'card',
    fields: ['title', 'channel'],
    state: { coverWindow: 'picture' },
  });
  // The path reaches into the date range, so events are ordered by when they begin.
  builder.report(eventTable, 'Upcoming Events', {
    fields: ['title', 'format', 'when', 'doors', 'venue', 'host', 'seats', 'booked', 'free', 'is_public'],
    state: sortedBy(['when.from_date']),
  });
  // The map takes its places from the field named here, which has to be the address field that
  // holds the coordinates.
  builder.report(eventTable, 'Where We Meet', {
    view_mode: 'map',
    fields: ['title', 'when', 'venue'],
    state: { locationByWindow: { selectedFieldSlug: 'venue' } },
  });
  // The tables are returned with the builder so that the caller can go on working with the same
  // solution.
  return { builder, campaignTable, contentTable, eventTable };
}
