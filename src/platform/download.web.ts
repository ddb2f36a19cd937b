import type { Downloads } from './download.types';

const PROGRESS_MILLISECONDS = 250;
const SAVING_MILLISECONDS = 60_000;

async function receive(
  response: Response,
  onProgress: (received: number, total: number) => void,
): Promise<Uint8Array<ArrayBuffer>[]> {
  const total = Number(response.headers.get('content-length') ?? 0);
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  let received = 0;
  let lastReport = 0;
  const reader = response.body!.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    chunks.push(part.value);
    received += part.value.length;
    if (Date.now() - lastReport >= PROGRESS_MILLISECONDS) {
      lastReport = Date.now();
      onProgress(received, total);
    }
  }
  return chunks;
}

/** Passes a complete file to the browser's downloads. */
function save(uri: string, name: string): void {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(uri), SAVING_MILLISECONDS);
}

export const download: Downloads = {
  exists: async () => false,
  prepare: ({ name, mimeType }) => ({
    start(address, onProgress) {
      const controller = new AbortController();
      const transfer = async () => {
        const response = await fetch(address, { signal: controller.signal });
        if (!response.ok) throw new Error(`The download was refused with status ${response.status}`);
        const file = new Blob(await receive(response, onProgress), { type: mimeType });
        const uri = URL.createObjectURL(file);
        save(uri, name);
        return uri;
      };
      return { finished: transfer(), cancel: async () => controller.abort() };
    },
    // A page cannot delete what the browser has saved.
    async deleteFile() {},
  }),
  // A browser has no gallery: pictures stay in its downloads.
  async saveToGallery() {},
};
