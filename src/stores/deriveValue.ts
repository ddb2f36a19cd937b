import { computed } from 'mobx';

/**
 * Reads a value from the stores. The observer that reads it re-renders when the value changes, not whenever an object that
 * it comes from is replaced.
 */
export function deriveValue<Value>(read: () => Value): Value {
  return computed(read).get();
}
