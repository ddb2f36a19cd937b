// Runs the benchmarks. Each file bench/*.bench.ts measures one area and prints its results.
// `npm run bench -- --json` prints one JSON object per line; `npm run bench -- pipeline` runs a single file.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { ensureChromium } from './lib/chromium.mjs';
import { bin, fail, root, run } from './lib/run.mjs';
import { setUp } from './lib/setUp.mjs';

await setUp();

const chosen = process.argv.slice(2).filter((argument) => !argument.startsWith('--'));
const asJson = process.argv.includes('--json');
const outDir = path.join(root, 'build', 'bench');

const families = readdirSync(path.join(root, 'bench'))
  .filter((file) => file.endsWith('.bench.ts'))
  .map((file) => path.basename(file, '.bench.ts'))
  .filter((family) => chosen.length === 0 || chosen.includes(family))
  .sort();

const inBrowser = ['calendar', 'fiveYears', 'grid', 'map', 'memory', 'presses'];
if (families.some((family) => ['firstLoad', ...inBrowser].includes(family))) {
  const { buildPage } = await import('./lib/page.mjs');
  const page = await buildPage();
  if (page.code !== 0) fail(page.output);
}

const chromium = families.some((family) => inBrowser.includes(family)) ? await ensureChromium() : undefined;

for (const family of families) {
  // Bundled like the app, so that a test runner's module loader does not distort the results.
  const source = `bench/${family}.bench.ts`;
  const build = [
    'build',
    '--config',
    'vitest.config.ts',
    '--ssr',
    source,
    '--outDir',
    outDir,
    '--logLevel',
    'warn',
  ];
  const built = await run(bin('vite'), build);
  if (built.code !== 0) fail(built.output);

  // The table library needs more than the default memory for the largest table.
  const node = ['--max-old-space-size=8000', path.join(outDir, `${family}.bench.js`)];
  const measured = await run(bin('node'), node, {
    env: { NODE_ENV: 'production', ...(chromium && { CHROMIUM: chromium }) },
  });
  if (measured.code !== 0) fail(measured.output);
  for (const line of measured.output.split('\n').filter(Boolean)) {
    if (asJson) console.log(line);
    else show(JSON.parse(line));
  }
}

function show({ name, value, unit }) {
  console.log(`${name.padEnd(34)} ${String(value).padStart(8)} ${unit}`);
}
