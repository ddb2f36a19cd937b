import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fail, root, run } from './run.mjs';

const marker = path.join(root, 'node_modules', '.installed-lock');

/** Installs the packages, unless those of the lock file are already installed. */
export async function ensurePackages() {
  const lock = createHash('sha256')
    .update(readFileSync(path.join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(marker) && readFileSync(marker, 'utf8') === lock) return;
  console.log('Installing packages (once, about a minute) ...');
  const { code, output } = await run('npm', ['ci', '--no-audit', '--no-fund']);
  if (code !== 0) fail(`${output}\nThe packages could not be installed: see above.`);
  writeFileSync(marker, lock);
}
