type Place = [
  address: string,
  city: string,
  state: string,
  zip: string,
  country: string,
  latitude: number,
  longitude: number,
];

const places: Place[] = [
  ['1020 NW Glisan St', 'Portland', 'Oregon', '97209', 'United States', 45.5266, -122.6819],
  ['411 Union St', 'Seattle', 'Washington', '98101', 'United States', 47.6092, -122.3341],
  ['2200 Market St', 'San Francisco', 'California', '94114', 'United States', 37.7655, -122.4313],
  ['350 5th Ave', 'New York', 'New York', '10118', 'United States', 40.7484, -73.9857],
  ['900 N Michigan Ave', 'Chicago', 'Illinois', '60611', 'United States', 41.8995, -87.6243],
  ['10 Downing Street', 'London', 'England', 'SW1A 2AA', 'United Kingdom', 51.5034, -0.1276],
  ['Oranienstraße 25', 'Berlin', 'Berlin', '10999', 'Germany', 52.5018, 13.4183],
  ['12 Rue des Archives', 'Paris', 'Île-de-France', '75004', 'France', 48.8583, 2.3553],
  ['Calle de Alcalá 42', 'Madrid', 'Madrid', '28014', 'Spain', 40.4183, -3.6962],
  ['Via Garibaldi 9', 'Genoa', 'Liguria', '16124', 'Italy', 44.4112, 8.9326],
  ['Götgatan 31', 'Stockholm', 'Stockholm', '116 21', 'Sweden', 59.3158, 18.0716],
];

type Landmark = [name: string, ...place: Place];

/** The points of interest that the map of browsers shows. */
const landmarks: Landmark[] = [
  [
    'Ferry Building',
    '1 Ferry Building',
    'San Francisco',
    'California',
    '94105',
    'United States',
    37.7955,
    -122.3937,
  ],
  ['Space Needle', '400 Broad St', 'Seattle', 'Washington', '98109', 'United States', 47.6205, -122.3493],
  [
    'Pittock Mansion',
    '3229 NW Pittock Dr',
    'Portland',
    'Oregon',
    '97210',
    'United States',
    45.5252,
    -122.7163,
  ],
  ['Brandenburger Tor', 'Pariser Platz', 'Berlin', 'Berlin', '10117', 'Germany', 52.5163, 13.3777],
  ['Tower Bridge', 'Tower Bridge Rd', 'London', 'England', 'SE1 2UP', 'United Kingdom', 51.5055, -0.0754],
  ['Tour Eiffel', '5 Avenue Anatole France', 'Paris', 'Île-de-France', '75007', 'France', 48.8584, 2.2945],
  ['Stadshuset', 'Hantverkargatan 1', 'Stockholm', 'Stockholm', '111 52', 'Sweden', 59.3275, 18.0543],
];

export function listLandmarks() {
  return landmarks.map(([name, ...place], index) => ({
    place_id: `landmark-${index}`,
    name,
    latitude: place[5],
    longitude: place[6],
  }));
}

/** Addresses that contain the input. */
export function suggestPlaces(input: string) {
  const wanted = input.trim().toLowerCase();
  const predictions = places.map((place, index) => ({
    place_id: `place-${index}`,
    description: describe(place),
  }));
  return {
    predictions: wanted ? predictions.filter((item) => item.description.toLowerCase().includes(wanted)) : [],
  };
}

export function placeDetails(id: string) {
  const index = Number(id.replace(/^\D+/, ''));
  const [name, ...landmark] = (id.startsWith('landmark-') && landmarks[index]) || [];
  const place = landmark.length > 0 ? (landmark as Place) : places[index];
  if (!place) return undefined;
  const [address, city, state, zip, country, lat, lng] = place;
  const [, number = '', street = address] = /^(\d+) (.+)$/.exec(address) ?? [];
  const components: [name: string, type: string][] = [
    [number, 'street_number'],
    [street, 'route'],
    [city, 'locality'],
    [state, 'administrative_area_level_1'],
    [zip, 'postal_code'],
    [country, 'country'],
  ];
  return {
    result: {
      name: name ?? address,
      formatted_address: describe(place),
      geometry: { location: { lat, lng } },
      address_components: components
        .filter(([name]) => name !== '')
        .map(([long_name, type]) => ({ long_name, short_name: long_name, types: [type] })),
    },
  };
}

function describe([address, city, state, zip, country]: Place) {
  return `${address}, ${city}, ${state} ${zip}, ${country}`;
}
