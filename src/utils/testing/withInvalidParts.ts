const invalidParts = [null, 7, 'constructor', { toString: null }];

/** Copies of a value, in each of which one part, at any depth, is something else. */
export function* withInvalidParts(value: unknown): Generator<unknown> {
  if (typeof value !== 'object' || value === null) return;
  for (const [key, part] of Object.entries(value)) {
    const replace = (other: unknown) =>
      Array.isArray(value) ? value.with(Number(key), other) : { ...value, [key]: other };
    for (const other of invalidParts) yield replace(other);
    for (const other of withInvalidParts(part)) yield replace(other);
  }
}
