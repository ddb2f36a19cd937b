/** Browsers keep their permissions beside the address, where no page can lead. */
export async function openAppSettings(): Promise<void> {}
