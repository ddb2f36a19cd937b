import { makeAutoObservable, observable } from 'mobx';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { CommentSection, setRepliesAsChild } from '@/model/records/CommentModel';
import type { CommentModel } from '@/model/records/CommentModel';
import { getStores } from './getStores';

/** What was written in the comment editor and not sent. */
export interface CommentDraft {
  data?: KavroDocValue['data'];
  /** The id of the member to assign the comment to. */
  assignee?: string | null;
  /** The message of an edited comment when its draft was begun. */
  opened?: KavroDocValue;
  /** What was sent of an edited comment, when the answer was lost: the platform may have stored it. */
  uncertain?: Pick<CommentDraft, 'data' | 'assignee'>;
}

/** The comments of the open record: top-level comments with their replies. */
export class CommentStore {
  comments: CommentModel[] = [];
  /** The record whose comments were loaded last. */
  recordId = '';
  section: CommentSection = CommentSection.open;
  editModalVisible = false;
  editComment: CommentModel | undefined = undefined;
  /** By what is written or edited. They outlive the editor, which closes with its screen when a session ends. */
  drafts = new Map<string, CommentDraft>();

  constructor() {
    makeAutoObservable(this, { drafts: observable.shallow }, { autoBind: true });
  }

  /** Adds or updates a pushed comment, unless another record is open or the list belongs to another one. */
  addComment(comment: CommentModel) {
    if (getStores().recordStore.currentRecordId !== comment.record) return;
    if (this.comments.some(({ record }) => record !== comment.record)) return;
    const held = this.find(comment.id);
    if (held) Object.assign(held, { ...comment, replies: held.replies });
    else this.comments = setRepliesAsChild([...this.comments, comment]);
  }

  setComments(comments: CommentModel[], recordId = comments[0]?.record ?? '') {
    this.comments = comments;
    this.recordId = recordId;
  }

  updateComment(update: Partial<CommentModel> & { id: string }) {
    const held = this.find(update.id);
    if (!held) return;
    Object.assign(held, update);
    this.comments = [...this.comments];
  }

  deleteComment(id: string) {
    this.comments = this.comments.filter((comment) => comment.id !== id);
    for (const comment of this.comments) {
      if (comment.replies?.some((reply) => reply.id === id)) {
        comment.replies = comment.replies.filter((reply) => reply.id !== id);
      }
    }
  }

  changeSection(section: CommentSection) {
    this.section = section;
  }

  setEditModalVisible(isVisible: boolean) {
    this.editModalVisible = isVisible;
  }

  setEditComment(id: string | undefined, isReply = false) {
    this.editComment = isReply ? this.findReply(id) : this.findTopLevel(id);
  }

  /** Adds to what was written; undefined forgets it. */
  updateDraft(key: string, changes: CommentDraft | undefined) {
    if (changes) this.drafts.set(key, { ...this.drafts.get(key), ...changes });
    else this.drafts.delete(key);
  }

  forgetWorkspace() {
    this.comments = [];
    this.recordId = '';
    this.editModalVisible = false;
    this.editComment = undefined;
    this.drafts.clear();
  }

  /** A comment or reply. */
  find(id: string): CommentModel | undefined {
    return this.findTopLevel(id) ?? this.findReply(id);
  }

  private findTopLevel(id: string | undefined) {
    return this.comments.find((comment) => comment.id === id);
  }

  private findReply(id: string | undefined) {
    return this.comments.flatMap(({ replies }) => replies ?? []).find((reply) => reply.id === id);
  }
}
