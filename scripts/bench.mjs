// Measures what members feel. Each file bench/*.bench.ts is a family of figures and prints them itself.
// `npm run bench -- --json` prints one JSON object a line; a name chooses families: `npm run bench -- pipeline`.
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

if (families.some((family) => ['firstLoad', 'grid'].includes(family))) {
  const { buildPage } = await import('./lib/page.mjs');
  const page = await buildPage();
  if (page.code !== 0) fail(page.output);
}

const chromium = families.includes('grid') ? await ensureChromium() : undefined;

for (const family of families) {
  // Bundled as the app is, so that the figures are not those of a test runner's module loader.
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

  // The table library needs more than the usual memory for the largest table.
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
