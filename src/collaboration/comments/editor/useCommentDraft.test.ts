/*
 * Checks which message goes out when an edited comment is saved after a lost answer or a change by
 * somebody else. Each case opens the stored text "One" in the editor, may fail one attempt, writes
 * a text, may replace the stored comment, and then looks at what the next attempt sends.
 */
import { AxiosError } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { type CommentModel, CommentType } from '@/model/records/CommentModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useCommentDraft } from './useCommentDraft';

beforeEach(forgetWorkspace);

const write = (...lines: string[]) => ({
  type: 'doc',
  content: lines.map((text) => ({ type: 'paragraph', content: [{ type: 'text', text }] })),
});
const comment = (...lines: string[]): CommentModel => ({
  id: 'c',
  record: 'r',
  application: 'a',
  member: 'm',
  message: { data: write(...lines), html: '' },
  type: CommentType.Comment,
  reactions: [],
  created_on: '',
  parent_comment: null,
});

test.each([
  { what: 'written', mine: ['One!'], sent: ['One!'] },
  { what: 'set back after a lost answer', lost: ['One!'], mine: ['One'], sent: ['One'] },
  {
    what: 'set back after a lost answer that was pushed',
    lost: ['One!'],
    stored: ['One!'],
    mine: ['One'],
    sent: ['One'],
  },
  {
    what: 'written while somebody else adds a line',
    stored: ['One', 'Two'],
    mine: ['One!'],
    sent: ['One!', 'Two'],
  },
])('of an edited comment, what is $what is sent', async ({ lost, stored, mine, sent }) => {
  const { commentStore } = stores;
  commentStore.setComments([comment('One')]);
  // This has to come before the hook runs, because the hook takes the key of its draft from the
  // edited comment.
  commentStore.setEditComment('c');
  const draft = runHook(useCommentDraft);
  if (lost) {
    draft.write(write(...lost));
    // The draft keeps these changes as uncertain, and sendChanges throws the error on, so it is
    // swallowed here.
    await draft.sendChanges(() => Promise.reject(new AxiosError('Network Error'))).catch(() => {});
  }
  draft.write(write(...mine));
  // The stored comment changes after writing, since the first write fixes the text the merge
  // starts from.
  if (stored) commentStore.updateComment(comment(...stored));
  const send = vi.fn(async () => {});
  expect(draft.read().hasChanges).toBe(true);
  await draft.sendChanges(send);
  expect(send).toHaveBeenCalledWith({ message: { data: write(...sent), html: '' } });
});
