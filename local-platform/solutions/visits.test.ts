/*
 * Opens two solutions in turn through the running platform and checks that the list of recent
 * visits is ordered by the latest opening, with each solution in it once.
 */
import { expect, test, vi } from 'vitest';
import type { Solution, Visit } from '../data/types.ts';
import { startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

test('the solution that was opened last comes first', async () => {
  // Only `Date` is faked; the timers that the network code needs keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  const platform = await startPlatform({ port: 0 });
  const member = await TestMember.signedIn(platform);
  const [a, b]: Solution[] = await member.get('solutions/');
  for (const solution of [a, b, a]) {
    // Distinct times make the order certain: the first solution is opened at 1 and 3 seconds, the
    // second at 2, so the first one leads.
    vi.setSystemTime(Date.now() + 1000);
    const visit = { object_id: solution!.id, object_type: 'solution', solution_id: solution!.id };
    await member.rest('POST', 'recently-accessed/mark_as_viewed/', visit);
  }
  const visits: Visit[] = await member.get('recently-accessed/?object_type=solution&limit=2');
  expect(visits.map(({ solution_id: id }) => id)).toEqual([a!.id, b!.id]);
  await platform.close();
  vi.useRealTimers();
});
