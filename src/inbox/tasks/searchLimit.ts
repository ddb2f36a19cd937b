/** With no more entries than this, a picker has no search field. */
export const LARGEST_LIST_WITHOUT_SEARCH = 5;
