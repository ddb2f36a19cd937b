export function settled<Value>(request: IDBRequest<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/**
 * Opens an IndexedDB with these tables. Undefined where the browser refuses it to pages, and in logic tests: there the
 * caller keeps its data in memory.
 */
export async function openBrowserDatabase(
  name: string,
  tables: readonly string[],
): Promise<IDBDatabase | undefined> {
  try {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => tables.forEach((table) => request.result.createObjectStore(table));
    return await settled(request);
  } catch {
    return undefined;
  }
}
