/*
 * Stores a few past sign-ins for the demo user, and a session for each one that has no end. It
 * needs that user to be seeded already and does nothing otherwise.
 */
import { newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import { ago } from './dates.ts';

/**
 * `minutes` is the length of the sign-in, and null means that it has not ended.
 */
type SeedSignIn = [
  daysAgo: number,
  minutes: number | null,
  browser: string,
  system: string,
  address: string,
  place: [city: string, country: string],
  method: number,
];

/** The demo member's earlier sign-ins; those without a length are still open. */
const signIns: SeedSignIn[] = [
  [0.9, null, 'KavroPlenx 4.2', 'Android 16', '203.0.113.24', ['Portland', 'United States'], 1],
  [4, null, 'Firefox 148.0', 'Windows 11', '2001:db8::8a2e:370:7334', ['Lisbon', 'Portugal'], 2],
  [6, 95, 'Safari 26.1', 'Mac OS X 15.2', '::ffff:198.51.100.7', ['Portland', 'United States'], 4],
  [40, 12, 'Chrome 143.0', 'Windows 11', '198.51.100.80', ['Seattle', 'United States'], 3],
];

export function seedSignIns(data: PlatformData) {
  const user = data.users.find(({ email }) => email === 'demo@kavroplenx.test');
  if (!user) return;
  for (const [
    days,
    minutes,
    browser,
    operation_system,
    ip_address,
    [city, country_name],
    method,
  ] of signIns) {
    // The sign-in and its session share this id, which ties the two together.
    const id = newId();
    const datetime = ago(days);
    // A day has 1440 minutes, so a sign-in from 6 days ago that lasted 95 minutes ended about 5.93
    // days ago.
    data.signIns.put({
      id,
      user: user.id,
      datetime,
      ended_on: minutes === null ? null : ago(days - minutes / 1440),
      parameters: {
        browser,
        operation_system,
        ip_address,
        location: { city, country_name },
        auth_method: method,
      },
    });
    if (minutes !== null) continue;
    const location = `${city}, ${country_name}`;
    data.sessions.put({
      id,
      user: user.id,
      browser,
      operation_system,
      ip_address,
      location,
      datetime,
      client_id: null,
    });
  }
}
