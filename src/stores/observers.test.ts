import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const DECLARATION = /^(?:export )?(?:async )?(?:function|const) (\w+)/;
const sources = globSync('src/**/*.{ts,tsx}', { exclude: (name) => /\.test\.tsx?$/.test(name) });

/** The functions and constants at the top level of every file, with the hooks that they call. */
const declarations = sources.flatMap((file) =>
  readFileSync(file, 'utf8')
    .split(new RegExp(`^(?=${DECLARATION.source.slice(1)})`, 'm'))
    .map((code) => ({
      file,
      code,
      name: DECLARATION.exec(code)?.[1] ?? '',
      hooks: [...code.replace(DECLARATION, '').matchAll(/\b(use[A-Z]\w*)\(/g)].map((match) => match[1]!),
    })),
);

test('every component that uses the stores, directly or through a hook, is an observer', () => {
  const storeHooks = new Set(['useStores']);
  const usesStores = ({ hooks }: { hooks: string[] }) => hooks.some((hook) => storeHooks.has(hook));
  for (let count = 0; count < storeHooks.size;) {
    count = storeHooks.size;
    for (const declaration of declarations) {
      if (declaration.name.startsWith('use') && usesStores(declaration)) storeHooks.add(declaration.name);
    }
  }
  // A hook that is no longer recognised would let every component pass.
  expect(storeHooks).toContain('useCurrentSolution');

  const unwrapped = declarations
    .filter((declaration) => /^[A-Z]/.test(declaration.name) && usesStores(declaration))
    .filter(({ code }) => !/\bobserver\(/.test(code))
    .map(({ file, name }) => `${file}: ${name}`);
  expect(unwrapped).toEqual([]);
});
