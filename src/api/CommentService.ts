import * as v from 'valibot';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { setRepliesAsChild } from '@/model/records/CommentModel';
import { type AlertOption, api } from './api';
import { commentRepairs } from './commentRepairs';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { query } from './query';
import { sendDeletion, sendRepeatable } from './recoveries';
import { readBody, required } from './repairs';

/** Prefix of the URLs of stored images in rich text. */
const STORED_IMAGE_PREFIX = 'about:///api/v1/';

const CommentList = v.looseObject({ results: v.unknown() });

export interface CommentChanges {
  /** A member id. */
  assigned_to?: string | null;
  message?: Partial<KavroDocValue>;
}

/** The comments of a record. */
export class CommentService {
  /** Resolves to the top-level comments, each with its replies. */
  static async getAll(recordId: string, alerts?: AlertOption) {
    const url = query(Endpoint.COMMENTS, { record: recordId });
    const { results } = readBody(CommentList, (await api.get(url, alerts)).data);
    return setRepliesAsChild(commentRepairs.list(results));
  }

  /** `assignee`: the id of the member to whom the comment is assigned. */
  static async sendComment(
    recordId: string,
    applicationId: string,
    assignee: string | null,
    message: Partial<KavroDocValue>,
    parentCommentId?: string,
  ) {
    const body = {
      record: recordId,
      application: applicationId,
      assigned_to: assignee,
      message,
      ...(parentCommentId && { parent_comment: parentCommentId }),
    };
    // The comment that it replies to may be deleted.
    const options = { mayBeDeleted: Boolean(parentCommentId) };
    return required(commentRepairs.item((await api.post(Endpoint.COMMENTS, body, options)).data));
  }

  /** Only takes what the member has changed: others may have changed the rest. */
  static async editComment(commentId: string, changes: CommentChanges) {
    const url = Endpoint.COMMENTS + path`${commentId}/`;
    const { data } = await sendRepeatable((alerts) =>
      api.patch(url, changes, { ...alerts, mayBeDeleted: true }),
    );
    return required(commentRepairs.changes(data));
  }

  /** Marks a comment as resolved or unresolved. */
  static async resolve(commentId: string, isResolved: boolean) {
    const url = Endpoint.COMMENTS + path`${commentId}/resolve/`;
    return required(commentRepairs.changes((await api.post(url, { resolve: isResolved })).data));
  }

  static async deleteComment(commentId: string) {
    await sendDeletion((option) => api.delete(Endpoint.COMMENTS + path`${commentId}/`, option));
  }

  /** Without an emoji the member's reaction is removed. */
  static async updateReaction(emoji: string | null, commentId: string) {
    const url = Endpoint.COMMENTS + path`${commentId}/reactions/`;
    const { data } = await sendRepeatable((alerts) => api.post(url, { emoji }, alerts));
    return required(commentRepairs.changes(data));
  }

  /** Resolves to the URL from which a stored image can be loaded. */
  static async getCommentImage(storedAddress: string, alerts?: AlertOption): Promise<string> {
    const { request } = await api.get(storedAddress.slice(STORED_IMAGE_PREFIX.length), alerts);
    return request.responseURL; // The final URL, after redirects.
  }
}
