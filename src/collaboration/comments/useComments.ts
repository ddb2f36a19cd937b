import { computed } from 'mobx';
import { useMemo } from 'react';
import { type AlertOption, quietly } from '@/api/api';
import { type CommentChanges, CommentService } from '@/api/CommentService';
import { recover } from '@/api/recoveries';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { CommentType } from '@/model/records/CommentModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { getCommentSections } from './commentSections';

/** The record that the comments belong to. A link to a comment does not always name a record form. */
export function useCommentedRecordId(): string {
  const { recordStore } = useStores();
  return useRecordModalData().currentRecord?.id || recordStore.currentRecordId || '';
}

/** The comments of the open record, by section, and the requests that change them. */
export function useComments() {
  const { commentStore, memberStore, recordStore } = useStores();
  // That of the record: it may have been opened from one of another table.
  const { currentApplication } = useRecordModalData();
  const recordId = useCommentedRecordId();

  const sections = useMemo(
    () =>
      computed(() => {
        // Another record form may lie on top of this one, and replace the loaded comments.
        const comments = commentStore.comments.filter(({ record }) => record === recordId);
        return getCommentSections(comments, memberStore.currentMemberId);
      }),
    [commentStore, memberStore, recordId],
  );

  const loadComments = async (id: string, alerts?: AlertOption) => {
    if (!id) return;
    const { settings } = currentApplication;
    const hidesEmails = settings != null && !settings.emails;
    await loadBeneathPushes(
      [WebsocketType.comment],
      () => CommentService.getAll(id, alerts),
      (comments) => {
        const shown = hidesEmails ? comments.filter(({ type }) => type !== CommentType.Email) : comments;
        commentStore.setComments(shown, id);
      },
      // A late response must not replace the comments of a record that was opened in the meantime.
      () => commentStore.recordId === id || commentStore.recordId !== recordStore.currentRecordId,
    );
  };

  /** A response has the whole comment, as it was before others changed it. */
  const storeAnswer = async (send: () => Promise<Parameters<typeof commentStore.updateComment>[0]>) => {
    await loadBeneathPushes([WebsocketType.comment], send, commentStore.updateComment);
  };

  return {
    get comments() {
      return sections.get()[commentStore.section];
    },
    get commentsSections() {
      return sections.get();
    },
    getComments: (id: string) => loadComments(id),
    /** After a lost connection, without alerts. */
    reloadComments: (id: string) => loadComments(id, quietly),

    async resolveComment(commentId: string, resolve: boolean) {
      const findResolved = async () => {
        const stored = await CommentService.getAll(recordId, quietly);
        return stored.find(({ id, resolved_by }) => id === commentId && Boolean(resolved_by) === resolve);
      };
      // It is not sent again: its author would be told twice.
      await storeAnswer(() =>
        CommentService.resolve(commentId, resolve).catch((error: unknown) => recover(error, findResolved)),
      );
    },

    async editComment(commentId: string, changes: CommentChanges) {
      await storeAnswer(() => CommentService.editComment(commentId, changes));
    },
  };
}
