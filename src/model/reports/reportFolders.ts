// The report switcher groups a member's private and favourite reports in folders that exist only in this app.
export const PRIVATE_FOLDER_ID = 'PRIVATE_FOLDER_ID';
export const PRIVATE_FOLDER_ORDER = -1;
export const FAVORITE_FOLDER_ID = 'FAVORITE_FOLDER_ID';
export const FAVORITE_FOLDER_ORDER = -1;
