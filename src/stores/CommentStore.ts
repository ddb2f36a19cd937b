import { makeAutoObservable } from 'mobx';
import { CommentSection, setRepliesAsChild } from '@/model/records/CommentModel';
import type { CommentModel } from '@/model/records/CommentModel';
import { getStores } from './getStores';

/** The comments of the open record: top-level comments with their replies. */
export class CommentStore {
  comments: CommentModel[] = [];
  section: CommentSection = CommentSection.open;
  /** The last pushed comment count of the open record; 0 before the first push. */
  commentsCount = 0;
  editModalVisible = false;
  editComment: CommentModel | undefined = undefined;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Adds or updates a pushed comment, unless another record is open or the list belongs to another one. */
  addComment(comment: CommentModel) {
    if (getStores().recordStore.currentRecordId !== comment.record) return;
    if (this.comments.some(({ record }) => record !== comment.record)) return;
    const held = this.find(comment.id);
    if (held) Object.assign(held, { ...comment, replies: held.replies });
    else this.comments = setRepliesAsChild([...this.comments, comment]);
  }

  setComments(comments: CommentModel[]) {
    this.comments = comments;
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

  setCommentsCount(count: number) {
    this.commentsCount = count;
  }

  setEditModalVisible(isVisible: boolean) {
    this.editModalVisible = isVisible;
  }

  setEditComment(id: string | undefined, isReply = false) {
    this.editComment = isReply ? this.findReply(id) : this.findTopLevel(id);
  }

  forgetWorkspace() {
    this.comments = [];
    this.commentsCount = 0;
    this.editModalVisible = false;
    this.editComment = undefined;
  }

  private find(id: string) {
    return this.findTopLevel(id) ?? this.findReply(id);
  }

  private findTopLevel(id: string | undefined) {
    return this.comments.find((comment) => comment.id === id);
  }

  private findReply(id: string | undefined) {
    return this.comments.flatMap(({ replies }) => replies ?? []).find((reply) => reply.id === id);
  }
}
