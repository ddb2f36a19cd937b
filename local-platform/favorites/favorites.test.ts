import { expect, test } from 'vitest';
import type { FavoriteGroup, Solution } from '../data/types.ts';
import { startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

test('a member stars, pins and removes one thing without changing the others', async () => {
  const platform = await startPlatform({ port: 0 });
  const member = await TestMember.signedIn(platform);
  const [a, b, c] = ((await member.get('solutions/')) as Solution[]).map(({ id }) => id);
  const send = async (action: string, object_id: string | undefined) => {
    await member.rest('POST', `favorites/user-favorites/${action}/`, { model: 'solution', object_id });
    const groups: FavoriteGroup[] = await member.get('favorites/user-favorites/');
    const { favorites } = groups.find(({ model }) => model === 'solution')!;
    return favorites.map((item) => (item.pinned_on ? `${item.object_id} pinned` : item.object_id));
  };
  for (const id of [a, b, c]) await send('remove', id);
  for (const id of [a, b, c]) await send('add', id);
  expect(await send('pin', b)).toEqual([a, `${b} pinned`, c]);
  expect(await send('remove', c)).toEqual([a, `${b} pinned`]);
  expect(await send('unpin', b)).toEqual([a, b]);
  await platform.close();
});
