/** Does nothing: a browser has no such page, and its file dialog needs no permission. */
export async function openAppSettings(): Promise<void> {}
