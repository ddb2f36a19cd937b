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

/** Safari draws no larger pictures. */
const MOST_PIXELS = 4096 * 4096;

/** Upright, whichever way the camera was held: the crop is measured on the picture as it is seen. */
async function reduce(file: File): Promise<Pick<PickedPicture, 'width' | 'height' | 'base64'>> {
  const picture = await createImageBitmap(file);
  const scale = Math.min(Math.sqrt(MOST_PIXELS / (picture.width * picture.height)), 1);
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(picture.width * scale);
  canvas.height = Math.floor(picture.height * scale);
  const { width, height } = canvas;
  const context = canvas.getContext('2d')!;
  // Otherwise, what is transparent would become black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.drawImage(picture, 0, 0, width, height);
  const dataAddress = canvas.toDataURL('image/jpeg', 0.5);
  return { width, height, base64: dataAddress.slice(dataAddress.indexOf(',') + 1) };
}

/** In milliseconds, for a large file on a slow connection. On a lost one, browsers may wait much longer. */
const LONGEST_UPLOAD = 10 * 60_000;

export const filePicker: FilePicker = {
  sources: ['files'],
  async pickFiles(_source, isMultiple) {
    return (await chooseFiles('', { isMultiple })).map(describe);
  },
  async pickPicture(source) {
    const [file] = await chooseFiles('image/*', { isCamera: source === 'camera' });
    if (!file) return undefined;
    return { ...describe(file), ...(await reduce(file)), mimeType: 'image/jpeg' };
  },
  async upload({ uri, name }, address) {
    const form = new FormData();
    form.append('fileUpload', await (await fetch(uri)).blob(), name);
    const answer = await fetch(address, {
      method: 'POST',
      body: form,
      signal: AbortSignal.timeout(LONGEST_UPLOAD),
    });
    return { status: answer.status, body: await answer.text() };
  },
  discard: ({ uri }) => URL.revokeObjectURL(uri),
};
