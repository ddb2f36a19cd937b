import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { bin, root, run } from './run.mjs';

const marker = path.join(root, 'dist', '.built-from');

/** A hash of all files that are part of the page. */
function sources() {
  const hash = createHash('sha256');
  const files = globSync(
    [
      'src/**/*',
      'assets/**/*',
      'public/**/*',
      'app.json',
      'app.config.ts',
      'package-lock.json',
      'metro.config.js',
    ],
    {
      cwd: root,
    },
  );
  for (const file of files.sort()) {
    const full = path.join(root, file);
    if (!statSync(full).isFile() || /\.test\.tsx?$|\.md$/.test(file)) continue;
    hash.update(file).update(readFileSync(full));
  }
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}`);
  }
  return hash.digest('hex');
}

/**
 * Chrome then compiles a whole script in the background while it loads, not function by function while it runs: a fifth
 * less work before the sign-in. Other browsers ignore it.
 */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

function addCompileHints() {
  for (const file of globSync('dist/_expo/static/js/web/*.js', { cwd: root })) {
    const full = path.join(root, file);
    writeFileSync(full, COMPILE_HINT + readFileSync(full, 'utf8'));
  }
}

/** Builds the web page into `dist/` unless it is up to date. */
export async function buildPage() {
  const wanted = sources();
  if (existsSync(marker) && readFileSync(marker, 'utf8') === wanted)
    return { code: 0, output: 'up to date\n' };
  const result = await run(bin('expo'), ['export', '-p', 'web', '--output-dir', 'dist'], {
    env: { CI: '1' },
  });
  if (result.code === 0) {
    addCompileHints();
    writeFileSync(marker, wanted);
  }
  return result;
}
