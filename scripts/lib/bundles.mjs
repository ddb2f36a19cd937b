import { globSync, rmSync } from 'node:fs';
import path from 'node:path';
import { buildUnlessUpToDate } from './buildUnlessUpToDate.mjs';
import { buildEditor } from './editor.mjs';
import { bin, root, run } from './run.mjs';

const folder = path.join(root, 'build', 'bundles');
const compilerFolder = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' }[process.platform];
const compiler = path.join(root, 'node_modules', 'hermes-compiler', 'hermesc', compilerFolder, 'hermesc');

/** Checks that the engine of the devices can read a script. A release also optimises it, which takes much longer. */
const compile = (script) =>
  run(compiler, ['-w', '-O0', '-emit-binary', '-out', `${script}.hbc`, script], { cwd: folder });

/** Builds the scripts that Android and iOS run, as text for the phone tests. */
async function exportBundles() {
  rmSync(folder, { recursive: true, force: true });
  const scripts = ['-p', 'android', '-p', 'ios', '--no-bytecode', '--no-minify', '--output-dir', folder];
  const exported = await run(bin('expo'), ['export', ...scripts], { env: { CI: '1' } });
  const compiled = await Promise.all(globSync('**/*.js', { cwd: folder }).map(compile));
  return [exported, ...compiled].find(({ code }) => code !== 0) ?? exported;
}

async function buildAll() {
  await buildEditor();
  return buildUnlessUpToDate(folder, exportBundles);
}

let building;

/** Builds the Android and iOS bundles into `build/bundles/`, once for all steps that need them. */
export const buildBundles = () => (building ??= buildAll());
