import { ensurePackages } from './packages.mjs';
import { bin, handOver } from './run.mjs';

/** Installs what is missing and goes on under the packages' own Node when this one is older. */
export async function setUp() {
  await ensurePackages();
  if (Number(process.versions.node.split('.')[0]) < 24) await handOver(bin('node'), process.argv.slice(1));
}
