import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { i18n } from './i18n';

test('every key that the code looks up has a text', () => {
  const missing = globSync('src/**/*.{ts,tsx}', { exclude: (name) => name.endsWith('.test.ts') }).flatMap(
    (file) =>
      [...readFileSync(file, 'utf8').matchAll(/\bt\(\s*'([^']+)'\s*[,)]/g)]
        .map((match) => match[1]!)
        .filter((key) => i18n.t(key) === key && i18n.t(key, { returnObjects: true }).length === 0)
        .map((key) => `${file}: ${key}`),
  );
  expect(missing).toEqual([]);
});
