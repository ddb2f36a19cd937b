/**
 * The `maxLength` of an input. A stored text can be longer than the limit, which others may have set since then: Android
 * would cut off its end, and iOS would refuse to delete from it.
 */
export const getMaxLength = (limit: number | undefined, text = ''): number | undefined =>
  limit && text.length > limit ? text.length : limit;
