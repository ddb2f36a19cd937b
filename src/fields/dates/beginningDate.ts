/** The sort key of a missing date: before every date that people use. */
export const beginningDate = new Date(1970);
