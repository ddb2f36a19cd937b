import { mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test } from 'vitest';
import { takeEarlierScripts } from './earlierScripts.mjs';

test('scripts stay for a month after a newer version has replaced them, however old that makes them', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'scripts-'));
  const write = (name: string, daysAgo: number) => {
    const time = Date.now() / 1000 - daysAgo * 86_400;
    writeFileSync(path.join(folder, name), name);
    utimesSync(path.join(folder, name), time, time);
  };
  const build = (name: string, builtDaysAgo: number) => {
    const putBack = takeEarlierScripts(folder, Date.now() - builtDaysAgo * 86_400_000);
    for (const old of readdirSync(folder)) rmSync(path.join(folder, old));
    write(name, 0);
    putBack();
    return readdirSync(folder).sort();
  };
  write('first.js', 60);
  write('second.js', 50);
  expect(build('third.js', 50.1)).toEqual(['second.js', 'third.js']);
  write('second.js', 29);
  expect(build('fourth.js', 1)).toEqual(['fourth.js', 'second.js', 'third.js']);
  write('second.js', 31);
  expect(build('fifth.js', 1)).toEqual(['fifth.js', 'fourth.js', 'third.js']);
  rmSync(folder, { recursive: true });
});
