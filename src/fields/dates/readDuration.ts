import { parseDuration } from './durations';

/** Parses a typed duration into seconds. Returns null for an empty text and undefined for an invalid one. */
export function readDuration(text: string): number | null | undefined {
  if (!text.trim()) return null;
  // Each number needs a unit: "2h 30" could mean minutes or seconds.
  return parseDuration(text) || undefined;
}
