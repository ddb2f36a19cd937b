import { startTransition, useEffect, useState } from 'react';

/**
 * False until the component's first render is on the screen. Large screens first render only what is in sight, so that
 * they appear sooner; React then renders the rest in small steps.
 */
export function useIsPainted(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => startTransition(() => setIsPainted(true)), []);
  return isPainted;
}
