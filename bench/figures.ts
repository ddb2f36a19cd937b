/** Prints a figure the way `scripts/bench.mjs` reads it: one JSON object a line. */
export function printFigure(name: string, value: number, unit: string): void {
  process.stdout.write(`${JSON.stringify({ name, value: Number(value.toPrecision(3)), unit })}\n`);
}

/**
 * Milliseconds that each of the jobs takes. They take turns, and the fastest round counts: whatever is slower
 * comes from the rest of the machine.
 */
export function measure<Name extends string>(
  rounds: number,
  jobs: Record<Name, () => unknown>,
): Record<Name, number> {
  const fastest = Object.fromEntries(Object.keys(jobs).map((name) => [name, Infinity]));
  for (let round = 0; round < rounds; round++) {
    for (const [name, job] of Object.entries<() => unknown>(jobs)) {
      const start = performance.now();
      job();
      fastest[name] = Math.min(fastest[name]!, performance.now() - start);
    }
  }
  return fastest as Record<Name, number>;
}
