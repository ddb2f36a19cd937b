import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import type { Downloads, DownloadTarget } from './download.types';

const PROGRESS_MILLISECONDS = 250;

/**
 * Since version 10, Android's download manager stores files in the public downloads, where the app cannot look for them.
 * It names duplicates itself, deletes what it has not finished, and the gallery shows its pictures and videos.
 */
const isInPublicDownloads = Platform.OS === 'android' && Number(Platform.Version) >= 29;

function configuration(path: string, { name, mimeType, description }: DownloadTarget) {
  if (Platform.OS === 'ios') return { path, overwrite: true };
  return {
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      title: name,
      description,
      mime: mimeType,
      mediaScannable: true,
      ...(isInPublicDownloads ? { storeInDownloads: true } : { path }),
    },
  };
}

function pathOf(name: string): string {
  const { DocumentDir, DownloadDir } = BlobUtil.fs.dirs;
  return `${Platform.OS === 'ios' ? DocumentDir : DownloadDir}/${name}`;
}

export const download: Downloads = {
  exists: async (name) => !isInPublicDownloads && BlobUtil.fs.exists(pathOf(name)),
  prepare(target) {
    const path = pathOf(target.name);
    return {
      start(address, onProgress) {
        const task = BlobUtil.config(configuration(path, target)).fetch('GET', address);
        void task.progress({ interval: PROGRESS_MILLISECONDS }, (received, total) =>
          onProgress(Number(received), Math.max(0, Number(total))),
        );
        return {
          finished: task.then((response) => {
            // Android's download manager rejects failed downloads itself and returns no status here.
            const { status } = response.info();
            if (status >= 400) throw new Error(`The download was refused with status ${status}`);
            return response.path();
          }),
          cancel: async () => void (await new Promise((resolve) => task.cancel(resolve))),
        };
      },
      deleteFile: async () => {
        if (!isInPublicDownloads) await BlobUtil.fs.unlink(path);
      },
    };
  },
  async saveToGallery(path) {
    if (isInPublicDownloads) return;
    const isWriteOnly = true;
    const { granted } = await requestPermissionsAsync(isWriteOnly);
    if (granted) await Asset.create(path.startsWith('file:') ? path : `file://${path}`);
  },
};
