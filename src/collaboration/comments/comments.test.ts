import type { InternalAxiosRequestConfig } from 'axios';
import { expect, test } from 'vitest';
import { api } from '@/api/api';
import { addHandlers } from '@/live/addHandlers';
import { wsMessageHandler } from '@/live/wsMessageHandler';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { type CommentModel, CommentSection } from '@/model/records/CommentModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { getCommentSections } from './commentSections';
import { matchIds } from './editor/mentionedMembers';
import { getReplyAuthors } from './item/getReplyAuthors';
import { countReactions } from './reactions/useReactionBadge';
import { useComments } from './useComments';

const comment = (id: string, assigned_to: string | null = null, resolved_by: string | null = null) =>
  ({ id, assigned_to, resolved_by }) as CommentModel;

test('a comment is in the sections that fit its assignment and resolution', () => {
  const sections = getCommentSections(
    [comment('free'), comment('mine', 'me'), comment('done', 'me', 'other'), comment('theirs', 'other', '')],
    'me',
  );
  const ids = (section: CommentSection) => sections[section].map(({ id }) => id);
  expect(ids(CommentSection.all)).toEqual(['free', 'mine', 'done', 'theirs']);
  expect(ids(CommentSection.open)).toEqual(['free', 'mine', 'theirs']);
  expect(ids(CommentSection.assignedToMe)).toEqual(['mine']);
  expect(ids(CommentSection.resolved)).toEqual(['done']);
});

test('members mentioned in paragraphs can be assigned, teams and those in lists cannot', () => {
  const mention = (id: string): KavroDocNode => ({ type: 'mention', attrs: { id } });
  const paragraph = (...content: KavroDocNode[]): KavroDocNode => ({ type: 'paragraph', content });
  const list = { type: 'bullet_list', content: [{ type: 'list_item', content: [mention('inList')] }] };
  const members = new Set(['a', 'b', 'inList']);
  const nodes = [paragraph(mention('b'), mention('team')), list, paragraph(mention('a'), mention('b'))];
  expect(matchIds(nodes, members)).toEqual(['b', 'a']);
  expect(matchIds(undefined, members)).toEqual([]);
});

test('replies by many members show six of them', () => {
  const replies = [...'abcdefgh', ...'aabb'].map((member) => ({ member }) as CommentModel);
  expect(getReplyAuthors(replies)).toEqual({ shown: [...'abcdef'], hiddenCount: 2 });
});

test('reactions are counted in the order of their first appearance', () => {
  const reactions = ['❤️', '👍', '❤️'].map((emoji, index) => ({ emoji, member: `m${index}` }));
  expect([...countReactions(reactions)]).toEqual([
    ['❤️', 2],
    ['👍', 1],
  ]);
});

test('the answer to a change does not undo what others have changed in the meantime', async () => {
  addHandlers();
  stores.commentStore.setComments([comment('c1')]);
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const action_data = { type: 'comment', update: { id: 'c1', assigned_to: 'priya' } };
    const message = { stream: 'entity-updates', payload: { action: 'entity_changed', action_data } };
    wsMessageHandler.onMessage({ data: JSON.stringify(message) });
    return { status: 200, statusText: '', headers: {}, config, data: comment('c1', null, 'me') };
  };
  await runHook(useComments).resolveComment('c1', true);
  expect(stores.commentStore.find('c1')).toMatchObject({ resolved_by: 'me', assigned_to: 'priya' });
});
