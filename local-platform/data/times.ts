/** The format of audit fields, with microseconds. */
export function stampTime(date = new Date()) {
  return date.toISOString().replace('Z', '000Z');
}

/** The format of date fields with a time, without fractions of a second. */
export function dateTime(date = new Date()) {
  return date.toISOString().replace(/\.\d+Z$/, 'Z');
}

/** The format of date fields without a time: midnight UTC. */
export function dayTime(date = new Date()) {
  return `${date.toISOString().slice(0, 10)}T00:00:00Z`;
}
