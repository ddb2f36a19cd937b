import { copyFileSync, existsSync, globSync, mkdtempSync, rmSync, statSync, utimesSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const MONTH = 30 * 86_400_000;

/**
 * Pages that are open load the scripts of their own version, and a build deletes the older ones. Call this before it: the
 * returned function puts back what was replaced less than a month ago.
 *
 * @param builtAt when the present version was built: its scripts are replaced now
 */
export function takeEarlierScripts(folder, builtAt) {
  const shelter = mkdtempSync(path.join(tmpdir(), 'earlier-scripts-'));
  const now = Date.now();
  for (const name of globSync('*.js', { cwd: folder })) {
    const file = path.join(folder, name);
    const changedAt = statSync(file).mtimeMs;
    // The file itself remembers since when it belongs to no version.
    const replacedAt = changedAt < builtAt ? changedAt : now;
    if (now - replacedAt < MONTH) copy(file, path.join(shelter, name), replacedAt);
  }
  return () => {
    for (const name of globSync('*.js', { cwd: shelter })) {
      const file = path.join(folder, name);
      const kept = path.join(shelter, name);
      if (existsSync(folder) && !existsSync(file)) copy(kept, file, statSync(kept).mtimeMs);
    }
    rmSync(shelter, { recursive: true });
  };
}

function copy(from, to, changedAt) {
  copyFileSync(from, to);
  utimesSync(to, changedAt / 1000, changedAt / 1000);
}
