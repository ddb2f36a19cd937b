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
  const place = places[Number(id.replace('place-', ''))];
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
      name: address,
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
