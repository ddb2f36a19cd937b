import { parseDuration } from './durations';

/** Parses a typed duration into seconds. Returns null for none, and undefined for an invalid text. */
export function readDuration(text: string): number | null | undefined {
  // An empty text, or "0".
  if (Number(text) === 0) return null;
  // Each other number needs a unit: "2h 30" could mean minutes or seconds.
  const seconds = parseDuration(text);
  return seconds === 0 ? null : seconds;
}
