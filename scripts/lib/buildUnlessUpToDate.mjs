import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './run.mjs';

/** A hash of all files that are part of the app. */
function hashSources() {
  const hash = createHash('sha256');
  const patterns = [
    'src/**/*',
    'assets/**/*',
    'public/**/*',
    'text-editor/**/*',
    'app.json',
    'app.config.ts',
    'package-lock.json',
    'metro.config.cjs',
  ];
  for (const file of globSync(patterns, { cwd: root }).sort()) {
    const full = path.join(root, file);
    if (!statSync(full).isFile() || /\.test\.tsx?$|\.md$/.test(file)) continue;
    hash.update(file).update(readFileSync(full));
  }
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}`);
  }
  return hash.digest('hex');
}

/** Runs a build into a folder, unless the folder was built from the same sources. */
export async function buildUnlessUpToDate(folder, build) {
  const marker = path.join(folder, '.built-from');
  const wanted = hashSources();
  if (existsSync(marker) && readFileSync(marker, 'utf8') === wanted)
    return { code: 0, output: 'up to date\n' };
  const result = await build();
  if (result.code === 0) writeFileSync(marker, wanted);
  return result;
}
