import { expect, onTestFinished, test } from 'vitest';
import { startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { TestTable } from '../test-controls/TestTable.ts';

test('a formula reads the same numbers as a sum', async () => {
  const platform = await startPlatform({ port: 0 });
  onTestFinished(() => platform.close());
  const admin = await TestMember.signedIn(platform);
  const { id: solution } = await admin.send('POST', 'solutions/', {});
  const table = await TestTable.added(admin, solution, [
    { slug: 'rating', field_type: 'ratingfield', params: { scale: 5 } },
    { slug: 'spent', field_type: 'timetrackingfield' },
    { slug: 'score', field_type: 'formulafield', params: { formula: '10 * {rating}' } },
    { slug: 'cost', field_type: 'formulafield', params: { formula: '{spent} / 60 + 1' } },
  ]);
  const record = await table.add({ rating: 4, spent: { time_track_logs: [{ duration: 120 }] } });
  expect(await table.get(record)).toMatchObject({ score: 40, cost: 3 });
  // A rating that is taken back is stored as 0.
  await admin.send('PATCH', table.pathOf(record), { rating: 0 });
  expect(await table.get(record)).toMatchObject({ score: null });
});
