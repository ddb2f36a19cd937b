import type { FilePicker, FileSource, PickedFile, PickedPicture } from './filePicker.types';

export type { FileSource, PickedFile, PickedPicture };

/** Opens the browser's file dialog; with `capture` a phone opens its camera. */
function chooseFiles(accept: string, { isCamera = false, isMultiple = false } = {}): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.multiple = isMultiple;
  if (isCamera) input.capture = 'environment';
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
}

function describe(file: File): PickedFile {
  const mimeType = file.type || 'application/octet-stream';
  return { uri: URL.createObjectURL(file), name: file.name, mimeType, size: file.size };
}

async function readBase64(file: File): Promise<string> {
  const reader = new FileReader();
  const read = new Promise<string>((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
  });
  reader.readAsDataURL(file);
  const dataAddress = await read;
  return dataAddress.slice(dataAddress.indexOf(',') + 1);
}

export const filePicker: FilePicker = {
  sources: ['files'],
  async pickFiles(_source, isMultiple) {
    return (await chooseFiles('', { isMultiple })).map(describe);
  },
  async pickPicture(source) {
    const [file] = await chooseFiles('image/*', { isCamera: source === 'camera' });
    if (!file) return undefined;
    const { width, height } = await createImageBitmap(file);
    return { ...describe(file), width, height, base64: await readBase64(file) };
  },
  async upload({ uri, name }, address) {
    const form = new FormData();
    form.append('fileUpload', await (await fetch(uri)).blob(), name);
    const answer = await fetch(address, { method: 'POST', body: form });
    return { status: answer.status, body: await answer.text() };
  },
  discard: ({ uri }) => URL.revokeObjectURL(uri),
};
