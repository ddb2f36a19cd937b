import { expect, test } from 'vitest';
import { findFreeName } from './startDownload';

const nameOf = (handle: string, filename: string, exists = false) => {
  const metadata = { filename, container: '', key: '', mimetype: '', size: 0 };
  let isFirst = true;
  return findFreeName({ handle, metadata }, async () => {
    const answer = exists && isFirst;
    isFirst = false;
    return answer;
  });
};

test('a download replaces only an older copy of the same file', async () => {
  expect(await nameOf('h1', 'plan v1.2.pdf')).toBe('plan v1.pdf');
  expect(await nameOf('h2', 'plan v1.3.pdf')).toBe('plan v1 (1).pdf');
  expect(await nameOf('h1', 'plan v1.2.pdf')).toBe('plan v1.pdf');
  expect(await nameOf('h3', 'notes.txt', true)).toBe('notes (1).txt'); // downloaded before the app started
});

test.each([
  ['a:b?.pdf', 'a_b_.pdf'],
  ['a./../x', 'a._x'],
  ['.profile', '.profile.profile'],
])('%s is saved as %s', async (filename, name) => {
  expect(await nameOf(filename, filename)).toBe(name);
});
