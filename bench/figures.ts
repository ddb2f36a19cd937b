/** Prints a result in the format that `scripts/bench.mjs` reads: one JSON object per line. */
export function printFigure(name: string, value: number, unit: string): void {
  process.stdout.write(`${JSON.stringify({ name, value: Number(value.toPrecision(3)), unit })}\n`);
}

/**
 * The duration of each job in milliseconds. The jobs alternate, and the fastest round counts: slower ones were
 * disturbed by other processes.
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
