/** The moment as audit fields carry it, with six digits behind the second. */
export function stampTime(date = new Date()) {
  return date.toISOString().replace('Z', '000Z');
}

/** The moment as date fields carry it, without fractions. */
export function dateTime(date = new Date()) {
  return date.toISOString().replace(/\.\d+Z$/, 'Z');
}

/** A calendar day as date fields carry it. */
export function dayTime(date = new Date()) {
  return `${date.toISOString().slice(0, 10)}T00:00:00Z`;
}
