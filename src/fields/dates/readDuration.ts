import { convertInputDuration } from './durations';

/** Seconds from a typed duration, null for an emptied text, nothing when the text cannot be read. */
export function readDuration(text: string): number | null | undefined {
  if (!text.trim()) return null;
  // Every number must stand before the word of its unit: "2h 30" may mean minutes or seconds.
  const seconds = convertInputDuration(text);
  return seconds > 0 ? seconds : undefined;
}
