// Runs all checks, in parallel where possible. `npm test -- types lint` runs only those steps.
import { cpus } from 'node:os';
import { ensureChromium } from './lib/chromium.mjs';
import { bin, fail, run } from './lib/run.mjs';
import { setUp } from './lib/setUp.mjs';

await setUp();
const { buildBundles } = await import('./lib/bundles.mjs');
const { buildPage } = await import('./lib/page.mjs');
const { makeNativeProjects } = await import('./lib/nativeProjects.mjs');

/** The steps of a group run in parallel; the next group starts when all of them have passed. */
const groups = [
  [
    { name: 'types', start: () => run(bin('tsc'), ['--noEmit', '-p', '.']) },
    { name: 'lint', start: () => run(bin('oxlint'), ['--deny-warnings', '.']) },
    { name: 'format', start: () => run(bin('oxfmt'), ['--check', '.']) },
  ],
  [
    // On a machine set to UTC most time zone bugs stay hidden.
    {
      name: 'logic',
      start: () => run(bin('vitest'), ['run'], { env: { TZ: process.env.TZ ?? 'America/New_York' } }),
    },
    { name: 'page', start: buildPage },
  ],
  [
    {
      name: 'browser',
      start: async () =>
        run(bin('playwright'), ['test'], {
          env: {
            CHROMIUM: await ensureChromium(),
            WORKERS: String(Math.max(1, Math.floor(cpus().length / 2))),
          },
        }),
    },
    { name: 'bundles', start: buildBundles },
    { name: 'phones', start: testPhones },
    { name: 'projects', start: makeNativeProjects },
  ],
];

const chosen = process.argv.slice(2);
const names = groups.flat().map(({ name }) => name);
const unknown = chosen.filter((name) => !names.includes(name));
if (unknown.length > 0)
  fail(`There is no step "${unknown.join('", "')}". The steps are: ${names.join(', ')}.`);
// Check this first, so that it does not fail after minutes of other steps.
if (chosen.length === 0 || chosen.includes('browser')) await ensureChromium();

let passed = 0;

for (const group of groups) {
  const steps = group.filter(({ name }) => chosen.length === 0 || chosen.includes(name));
  if (steps.length > 0) console.log(`Running: ${steps.map(({ name }) => name).join(', ')}`);
  const results = await Promise.all(steps.map(runStep));
  const failures = results.filter(({ code }) => code !== 0);
  for (const { name, output } of failures) console.error(`\n--- ${name} failed ---\n${output}`);
  if (failures.length > 0) {
    console.error(`Failed: ${failures.map(({ name }) => name).join(', ')}`);
    process.exit(1);
  }
}
console.log(`${passed} passed, 0 failed`);

/** Runs the phone tests once the bundles are built; if that fails, its own step says so. */
async function testPhones() {
  const built = await buildBundles();
  return built.code === 0 ? run(bin('playwright'), ['test', '-c', 'phone-tests']) : built;
}

async function runStep({ name, start }) {
  const started = Date.now();
  const result = await start();
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  const tests = countTests(name, result.output);
  passed += tests;
  console.log(
    `  ${result.code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s${tests ? `, ${tests} tests` : ''})`,
  );
  for (const line of result.output.match(/^Skipped .*/gm) ?? []) console.log(`         ${line}`);
  return { name, ...result };
}

/** The number of passed tests in the output of the steps that run tests. */
function countTests(name, output) {
  // eslint-disable-next-line no-control-regex
  const plain = output.replace(/\u001b\[[0-9;]*m/g, '');
  const counted = {
    logic: /Tests\s.*?(\d+) passed/,
    browser: /^\s*(\d+) passed/m,
    phones: /^\s*(\d+) passed/m,
  }[name]?.exec(plain);
  return counted ? Number(counted[1]) : 0;
}
