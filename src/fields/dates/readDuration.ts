import { parseDuration } from './durations';

/** Parses a typed duration into seconds. Returns null for none, and undefined for an invalid text. */
export function readDuration(text: string): number | null | undefined {
  const seconds = text.trim() ? parseDuration(text) : null;
  return seconds === 0 ? null : seconds;
}
