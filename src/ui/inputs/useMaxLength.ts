import { useState } from 'react';

/**
 * The `maxLength` of an input. A stored text can be longer than the limit, which others may have set since then: Android
 * would cut off its end, and iOS would refuse to delete from it. It may stay as long as it was, so that a wrong letter can
 * be replaced.
 */
export function useMaxLength(limit: number | undefined, text = ''): number | undefined {
  const [longest, setLongest] = useState(0);
  if (!limit) return limit;
  const allowed = Math.max(limit, longest, text.length);
  if (allowed > limit && allowed > longest) setLongest(allowed);
  return allowed;
}
