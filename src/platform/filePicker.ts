import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths, UploadType } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import {
  FilePickerError,
  PickerErrorCode,
  type FilePicker,
  type PickedFile,
  type PickedPicture,
} from './filePicker.types';
import { randomUUID } from './randomUUID';

export type { PickedFile, PickedPicture };

const options = { mediaTypes: 'images', base64: true, quality: 0.5 } satisfies ImagePicker.ImagePickerOptions;

async function requirePermission(
  request: () => Promise<{ granted: boolean }>,
  errorCode: string,
): Promise<void> {
  if (!(await request()).granted) throw new FilePickerError(errorCode);
}

async function takePicture() {
  await requirePermission(ImagePicker.requestCameraPermissionsAsync, PickerErrorCode.noCamera);
  return ImagePicker.launchCameraAsync(options);
}

async function choosePicture() {
  await requirePermission(ImagePicker.requestMediaLibraryPermissionsAsync, PickerErrorCode.noLibrary);
  return ImagePicker.launchImageLibraryAsync(options);
}

export const filePicker: FilePicker = {
  async pickDocuments(isMultiple) {
    const { assets } = await getDocumentAsync({ copyToCacheDirectory: true, multiple: isMultiple });
    return (assets ?? []).map(({ uri, name, mimeType = 'application/octet-stream', size = 0 }) => ({
      uri,
      name,
      mimeType,
      size,
    }));
  },
  async pickPicture(source) {
    const { assets } = await (source === 'camera' ? takePicture() : choosePicture());
    const picture = assets?.[0];
    if (!picture) return undefined;
    const { uri, fileName, mimeType = 'image/jpeg', fileSize = 0, width, height, base64 } = picture;
    const name = fileName ?? uri.slice(uri.lastIndexOf('/') + 1);
    return { uri, name, mimeType, size: fileSize, width, height, base64: base64 ?? '' };
  },
  // From the disk: a video may be larger than the memory that the app gets.
  async upload({ uri, name, mimeType }, address) {
    // The file is sent under the name that it has on the disk, where the pickers give their copies random ones.
    const folder = new Directory(Paths.cache, randomUUID());
    folder.create();
    try {
      const file = new File(uri);
      await file.move(new File(folder, name.replace(/["/]/g, '_')));
      return await file.upload(address, {
        uploadType: UploadType.MULTIPART,
        fieldName: 'fileUpload',
        mimeType,
        // A background session would wait for days until there is a connection.
        sessionType: 'foreground',
      });
    } finally {
      folder.delete();
    }
  },
};
