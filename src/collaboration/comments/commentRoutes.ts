import type { CommentModel } from '@/model/records/CommentModel';

declare module '@/navigation/RouteParams' {
  interface NestedRouteParams {
    Comments: RouteParams['comments'];
    /** The parameters of the list are added as initial parameters. */
    Threads: Partial<RouteParams['comments']> & {
      /** The parent comment; `commentId` is the reply to show. */
      comment: CommentModel;
    };
  }
}
