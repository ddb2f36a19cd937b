const latest = { time: 0, count: 0 };

/** The format of audit fields; its microseconds keep the order of what happens within one millisecond. */
export function stampTime(date = new Date()) {
  latest.count = date.getTime() === latest.time ? Math.min(latest.count + 1, 999) : 0;
  latest.time = date.getTime();
  return date.toISOString().replace('Z', `${String(latest.count).padStart(3, '0')}Z`);
}

/** The format of date fields with a time, without fractions of a second. */
export function dateTime(date = new Date()) {
  return date.toISOString().replace(/\.\d+Z$/, 'Z');
}

/** The format of date fields without a time: midnight UTC. */
export function dayTime(date = new Date()) {
  return `${date.toISOString().slice(0, 10)}T00:00:00Z`;
}
