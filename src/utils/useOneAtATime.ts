import { useRef } from 'react';

/**
 * For what must not happen twice, such as creating something: ignores calls while one is running. On slow phones, a second
 * press comes before the busy sign covers the button.
 */
export function useOneAtATime<Input extends unknown[], Output>(action: (...input: Input) => Promise<Output>) {
  const isRunning = useRef(false);
  return async (...input: Input): Promise<Output | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    try {
      return await action(...input);
    } finally {
      isRunning.current = false;
    }
  };
}
