/*
 * Repairs comments so that a damaged entry costs as little as possible: texts, message, type and
 * reactions get usable values, and unknown entries are kept.
 */
import * as v from 'valibot';
import { type CommentModel, CommentType } from '@/model/records/CommentModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, Id, ifValid, MaybeText, orElse, Text, validItems } from './repairs';

/** Null in a pushed change means that nobody is, any more. */
const memberId = ifValid(v.nullable(v.string()));

/**
 * If only the message's `data` is unusable, its `html` survives; the outer fallback is for a
 * message that is no object. `parent_comment` falls back to null, `assigned_to` and `resolved_by`
 * to undefined.
 */
export const commentRepairs = createRepairs<CommentModel>(
  v.looseObject({
    id: Id,
    record: Id,
    application: Text,
    member: Text,
    message: orElse(v.looseObject({ data: orElse(v.looseObject({}), {}), html: Text }), {
      data: {},
      html: '',
    }),
    type: orElse(v.string(), CommentType.Comment),
    assigned_to: memberId,
    resolved_by: memberId,
    reactions: orElse(validItems(v.looseObject({ emoji: v.string(), member: v.string() })), []),
    created_on: Text,
    key: MaybeText,
    parent_comment: orElse(v.nullable(v.string()), null),
    deleted_on: MaybeText,
  }),
  DataValidationScope.Comment,
);
