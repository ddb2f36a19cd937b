/** On screens that are wider, sheets keep this width. */
export const SHEET_WIDTH = 640;
