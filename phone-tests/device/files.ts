import path from 'node:path';
import type { Answers, Device } from './Device.ts';
import { addressOf, builtInAddress } from './network.ts';
import type { Picked } from './System.ts';

interface UploadOptions {
  fieldName: string;
  mimeType: string;
}

/** Where the pickers put their copies. Other apps' files have addresses that only the pickers understand. */
const CACHE = 'file:///cache/';

export const pickedCopy = ({ name, ...picked }: Picked) => ({
  ...picked,
  uri: `${CACHE}${crypto.randomUUID()}${path.extname(name)}`,
});

/** Expo's file system. Files exist by their address only: each has a line of text. */
export function fileSystem(device: Device, SharedObject: new () => object): Answers {
  class Entry extends SharedObject {
    uri: string;
    readonly exists = false;
    constructor(uri: string) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    create() {}
    delete() {}
  }
  class FileSystemFile extends Entry {
    async move(target: Entry) {
      if (!this.uri.startsWith('file:')) throw new Error(`${this.uri} cannot be moved`);
      this.uri = target.uri;
    }
  }
  class FileSystemUploadTask extends SharedObject {
    async start(address: string, { uri }: Entry, { fieldName, mimeType }: UploadOptions) {
      const form = new FormData() as unknown as Map<string, File>;
      form.set(fieldName, new File(['A picked file'], decodeURI(path.basename(uri)), { type: mimeType }));
      const { os, platform } = device.options;
      const answer = await fetch(addressOf(address, platform), {
        method: 'POST',
        body: form as unknown as FormData,
      });
      // The platform names the file by the address under which it was reached.
      const body = (await answer.text()).replace(new URL(platform).origin, builtInAddress[os]);
      return { status: answer.status, body };
    }
  }
  return {
    cacheDirectory: CACHE,
    FileSystemDirectory: class extends Entry {},
    FileSystemFile,
    FileSystemUploadTask,
  };
}
