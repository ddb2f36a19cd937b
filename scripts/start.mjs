// Installs, builds and starts everything, up to the sign-in page.
import path from 'node:path';
import { fail, handOver, root } from './lib/run.mjs';
import { setUp } from './lib/setUp.mjs';

await setUp();

if (process.argv.includes('--dev')) {
  await handOver(process.execPath, [path.join(root, 'scripts/dev.mjs')]);
}

const { buildPage } = await import('./lib/page.mjs');
console.log('Building the page if it is out of date ...');
const { code, output } = await buildPage();
if (code !== 0) fail(`${output}\nThe page could not be built: see above.`);
await handOver(process.execPath, [path.join(root, 'local-platform/main.ts')]);
