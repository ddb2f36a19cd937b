import { ensurePackages } from './packages.mjs';
import { bin, handOver } from './run.mjs';

/** Installs missing packages, and restarts the script with their version of Node.js if this one is older. */
export async function setUp() {
  await ensurePackages();
  if (Number(process.versions.node.split('.')[0]) < 24) await handOver(bin('node'), process.argv.slice(1));
}
