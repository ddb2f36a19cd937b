/** The sort key of an empty date, which sorts before all others. */
export const beginningDate = new Date(1970);
