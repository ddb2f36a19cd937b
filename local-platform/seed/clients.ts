/*
 * Supplies the client application of the demo: its companies, its field definitions and the values
 * of each record. The fields take the id of the project application, because they link to it and
 * sum up its budgets. The values are derived from a company's entry and its index in the list,
 * without random draws, so the same entry at the same index gives the same values apart from
 * dates, which are relative to today. Keys of the values have to match the slugs of the fields, or
 * they are dropped when the record is built.
 */
import { makeField } from '../applications/newApplication.ts';
import { choices, colors } from './choices.ts';
import { day } from './dates.ts';

/**
 * Positional, so the order counts: latitude comes before longitude, and both are numbers that
 * become strings in the record. `contact` is first name, then last name.
 */
type Client = [
  name: string,
  contact: [string, string],
  street: string,
  city: string,
  state: string,
  country: string,
  latitude: number,
  longitude: number,
];

/**
 * Add entries at the end. The index determines phone number, industry, services, colours, rating
 * and start date, and it also pairs a client with its projects, so an insertion in the middle
 * shifts all of these for the entries after it.
 */
export const clients: Client[] = [
  ['Cascade Outdoor Co.', ['Megan', 'Holt'], '1020 NW Glisan St', 'Portland', 'OR', 'US', 45.5266, -122.6819],
  [
    'Brightwater Credit Union',
    ['Daniel', 'Reyes'],
    '411 Union St',
    'Seattle',
    'WA',
    'US',
    47.6092,
    -122.3341,
  ],
  ['Olive & Thyme', ['Chiara', 'Conti'], '2200 Market St', 'San Francisco', 'CA', 'US', 37.7655, -122.4313],
  ['Pinegrove Clinics', ['Susan', 'Abbott'], '55 Maple Ave', 'Boise', 'ID', 'US', 43.6166, -116.2009],
  ['Lumen Bikes', ['Oscar', 'Lind'], 'Götgatan 31', 'Stockholm', '', 'SE', 59.3158, 18.0716],
  ['Fielding & Rowe', ['Amelia', 'Rowe'], '14 Clerkenwell Green', 'London', '', 'GB', 51.5229, -0.1056],
  ['Kiezkaffee', ['Lena', 'Brandt'], 'Oranienstraße 25', 'Berlin', '', 'DE', 52.5018, 13.4183],
  ['Terraza Hotels', ['Carlos', 'Ibarra'], 'Calle de Alcalá 42', 'Madrid', '', 'ES', 40.4183, -3.6962],
  ['Wexford Museum', ['Ciara', 'Doyle'], '3 Merrion Row', 'Dublin', '', 'IE', 53.3383, -6.2543],
  ['Sierra Solar', ['Ben', 'Whitaker'], '780 Capitol Mall', 'Sacramento', 'CA', 'US', 38.5795, -121.5017],
  ['Granite Peak Brewing', ['Holly', 'Barnes'], '18 Wazee St', 'Denver', 'CO', 'US', 39.7531, -104.9994],
  ['Atlas Language School', ['Julien', 'Moreau'], '12 Rue des Archives', 'Paris', '', 'FR', 48.8583, 2.3553],
  [
    'Harvest Table Markets',
    ['Denise', 'Coleman'],
    '900 N Michigan Ave',
    'Chicago',
    'IL',
    'US',
    41.8995,
    -87.6243,
  ],
  ['Juniper Books', ['Peter', 'Hale'], '6 Newbury St', 'Boston', 'MA', 'US', 42.3525, -71.0725],
  ['Solstice Yoga', ['Anika', 'Shah'], '301 Congress Ave', 'Austin', 'TX', 'US', 30.2648, -97.7437],
  ['Northline Rail', ['Marek', 'Zielinski'], 'ul. Długa 17', 'Krakow', '', 'PL', 50.0653, 19.9406],
  ['Vela Sailing Club', ['Giulia', 'Ferri'], 'Via Garibaldi 9', 'Genoa', '', 'IT', 44.4112, 8.9326],
  ['Mosaic Dental', ['Rachel', 'Stein'], '250 Pearl St', 'Boulder', 'CO', 'US', 40.0176, -105.2797],
  ['Hinterland Coffee', ['Noah', 'Perry'], '77 Hawthorne Blvd', 'Portland', 'OR', 'US', 45.512, -122.6587],
  ['Cedar & Stone', ['Ingrid', 'Vos'], 'Prinsengracht 263', 'Amsterdam', '', 'NL', 52.3752, 4.884],
];

/**
 * Used twice, for the choices of the field and for the values of the records, which keeps the two
 * in step. Clients cycle through it: index 6 gets the last entry and index 7 the first again.
 */
const industries = ['Retail', 'Finance', 'Hospitality', 'Health', 'Culture', 'Education', 'Energy'];

/**
 * `projects` and the project field `client` mirror each other; `SolutionBuilder.link` reads
 * `symmetric_field` to fill the opposite side. `total_budget` follows the link named in
 * `linked_field` and sums `budget` over the linked projects, so renaming either slug means
 * changing it here too. The budget field is described twice with the same settings and should be
 * kept alike in both places.
 */
export function clientFields(projectTable: string) {
  return [
    makeField('title', 'Company', 'recordtitlefield', { primary: true, required: true }),
    makeField('contact', 'Contact', 'fullnamefield'),
    makeField('email', 'Email', 'emailfield', { unique: true }),
    makeField('phone', 'Phone', 'phonefield'),
    makeField('website', 'Website', 'linkfield'),
    makeField('industry', 'Industry', 'singleselectfield', { choices: choices(industries) }),
    makeField('services', 'Services', 'multipleselectfield', {
      choices: choices(['Design', 'Development', 'Content', 'Photo']),
    }),
    makeField('address', 'Address', 'addressfield'),
    makeField('social', 'Social Networks', 'socialnetworkfield'),
    makeField('brand_colors', 'Brand Colors', 'colorpickerfield'),
    makeField('satisfaction', 'Satisfaction', 'ratingfield'),
    makeField('client_since', 'Client Since', 'datefield'),
    makeField('projects', 'Projects', 'linkedrecordfield', {
      linked_application: projectTable,
      symmetric_field: 'client',
    }),
    makeField('total_budget', 'Total Budget', 'rollupfield', {
      linked_field: 'projects',
      field_selection: 'budget',
      function: 'sum',
      target_application: projectTable,
      rollup_field: makeField('budget', 'Budget', 'currencyfield', { precision: 0 }),
      target_field_structure: makeField('budget', 'Budget', 'currencyfield', { precision: 0 }),
      valid: true,
    }),
    makeField('contract', 'Contract Signature', 'signaturefield'),
    makeField('open_website', 'Open Website', 'buttonfield', {
      button_label: 'Open website',
      color: '#3A86FF',
      display_format: 'colored_pill',
      button_actions_params: { open_url: { url_type: 'static', static_url: 'https://example.com' } },
    }),
  ];
}

/**
 * Leaves out `projects`, which is filled when the project records are linked, as well as the
 * rollup and the button, so those keep what the empty record gives them.
 */
export function clientValues(
  [name, [first_name, last_name], street, city, state, country, latitude, longitude]: Client,
  index: number,
) {
  // Removes everything but the letters a to z, including spaces, digits and accented letters:
  // "Olive & Thyme" becomes "olivethyme.example". E-mail address and website both build on this
  // host.
  const host = `${name.toLowerCase().replace(/[^a-z]+/g, '')}.example`;
  // The name part contains no dot, so the piece before the first dot is the whole of it, here
  // "olivethyme".
  const handle = host.split('.')[0] ?? '';
  // For index 1 this gives the phone number ending in 0211, the industry "finance", and the
  // services design, development and photo, as content at position 2 makes 1 + 2 divisible by 3.
  // The rating is 4 out of a range of 3 to 5, the start date lies 245 days back, and the contract
  // is signed because the index is odd; even ones have null. The phone suffix stays at four digits
  // up to index 89.
  return {
    title: name,
    contact: { title: '', first_name, middle_name: '', last_name },
    email: [`${first_name.toLowerCase()}@${host}`],
    phone: [
      { phone_country: 'US', phone_number: `(503) 555-02${10 + index}`, phone_extension: '', phone_type: 1 },
    ],
    website: [`https://www.${host}`],
    industry: choices(industries)[index % industries.length]?.value,
    services: ['design', 'development', 'content', 'photo'].filter(
      (_, position) => (index + position) % 3 !== 0,
    ),
    address: {
      location_address: street,
      location_address2: '',
      location_city: city,
      location_state: state,
      location_zip: '',
      location_country: country,
      location_latitude: String(latitude),
      location_longitude: String(longitude),
    },
    social: {
      instagram_username: handle,
      linkedin_username: handle,
      facebook_username: '',
      twitter_username: '',
    },
    brand_colors: [
      { name: 'Primary', value: colors[index % colors.length]?.toUpperCase() },
      { name: '', value: colors[(index + 3) % colors.length]?.toUpperCase() },
    ],
    satisfaction: (index % 3) + 3,
    client_since: day(-200 - index * 45),
    contract: index % 2 ? { text: `${first_name} ${last_name}`, image_base64: '', drawing: [] } : null,
  };
}
