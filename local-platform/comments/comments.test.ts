import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let author: TestMember;
let colleague: TestMember;
let colleagueId: string;
let record: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  author = await TestMember.signedIn(platform);
  colleague = await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test');
  colleagueId = (await colleague.get('current-member/')).id;
  const { applications } = (await author.rest('POST', 'solutions/', {})).body;
  record = (await author.rest('POST', `applications/${applications[0].id}/records/`, { title: 'Map' })).body
    .id;
  await colleague.listen(`notifications-${colleagueId}`);
});
afterAll(() => platform.close());

const plain = () => ({ record, message: { data: { type: 'doc', content: [] } } });
const mentioning = () => ({
  record,
  message: { data: { type: 'doc', content: [{ type: 'mention', attrs: { id: colleagueId } }] } },
});

test.each([
  { what: 'mentions', sent: mentioning, edited: undefined, told: ['MENTION'] },
  { what: 'mentions after an edit', sent: plain, edited: mentioning, told: ['MENTION'] },
  { what: 'still mentions after an edit', sent: mentioning, edited: mentioning, told: ['MENTION'] },
  {
    what: 'mentions and assigns to',
    sent: () => ({ ...mentioning(), assigned_to: colleagueId }),
    edited: undefined,
    told: ['ASSIGNED'],
  },
  {
    what: 'assigns to after an edit',
    sent: mentioning,
    edited: () => ({ assigned_to: colleagueId }),
    told: ['MENTION', 'ASSIGNED'],
  },
])('a comment notifies once whom it $what', async ({ sent, edited, told }) => {
  colleague.pushes.length = 0;
  const { id } = (await author.rest('POST', 'comments/', sent())).body;
  if (edited) await author.rest('PATCH', `comments/${id}/`, edited());
  const notifications = (await colleague.received()).map(({ action_data }) => action_data?.entity);
  expect(notifications).toMatchObject(told.map((type) => ({ action: 'comment', parameters: { type } })));
  expect(notifications).toHaveLength(told.length);
});

test('a reply without a mention notifies nobody', async () => {
  const parent = (await colleague.rest('POST', 'comments/', plain())).body.id;
  colleague.pushes.length = 0;
  await author.rest('POST', 'comments/', { ...plain(), parent_comment: parent });
  expect(await colleague.received()).toEqual([]);
});

test('a comment has its own replies, one reaction of each member, and takes them along when it is deleted', async () => {
  const countOf = async () => {
    const [{ comments_count }] = (await author.rest('POST', 'bulk-records/', [{ record }])).body;
    return [comments_count, (await author.get(`comments/?record=${record}`)).count] as number[];
  };
  const [open, all] = await countOf();
  const { id } = (await author.rest('POST', 'comments/', plain())).body;
  await colleague.rest('POST', 'comments/', { ...plain(), parent_comment: id });
  expect(await countOf()).toEqual([open! + 1, all! + 2]);

  const react = async (member: TestMember, emoji: string) => {
    const { reactions } = (await member.rest('POST', `comments/${id}/reactions/`, { emoji })).body;
    return (reactions as { emoji: string }[]).map((reaction) => reaction.emoji);
  };
  await react(author, '👍');
  expect(await react(colleague, '🎉')).toEqual(['👍', '🎉']);
  expect(await react(author, '')).toEqual(['🎉']);

  const { applications } = (await author.rest('POST', 'solutions/', {})).body;
  const other = (await author.rest('POST', `applications/${applications[0].id}/records/`, {})).body.id;
  const misplaced = { ...plain(), record: other, parent_comment: id };
  expect((await author.rest('POST', 'comments/', misplaced)).status).toBe(404);
  await author.rest('DELETE', `comments/${id}/`);
  expect(await countOf()).toEqual([open, all]);
});
