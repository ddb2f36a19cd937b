/*
 * Chooses how a file is shown in a small box. Pictures and videos with a poster go to the cached
 * image, and everything else goes to the drawn icon of its type. Both ways use the same box,
 * worked out first.
 */
import type { ImageContentFit } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import type { FileObject } from '@/utils/FileObject';
import { DuotoneIcon } from '../icons/DuotoneIcon';
import { CachedImage } from './CachedImage';
import { getFileExtension } from './fileNames';
import { FileType, OtherFileType } from './FileType';
import type { FileSize } from './getFileUrl';
import { IconPreview } from './IconPreview';

type Props = {
  file: FileObject;
  size?: FileSize;
  resizeMode?: ImageContentFit;
  isSquareImage?: boolean;
  /** Overrides the width of the given size. */
  width?: number;
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  playMark: { position: 'absolute' },
});

/** A thumbnail of an image, a video's poster with a play icon, or the icon of the file type. */
export function FileIcon({ file, size = 'default', resizeMode, isSquareImage = false, width }: Props) {
  const { file_type: type, handle, video_thumbnail_handle: thumbnail } = file;
  const extension = getFileExtension(file.metadata.filename);
  const isDefaultSize = size === 'default';
  // The default size gives a box of 200 by 220 and the other sizes 30 by 50. A square box drops
  // the extra 20.
  const boxWidth = width ?? (isDefaultSize ? 200 : 30);
  const box = { width: boxWidth, height: isSquareImage ? boxWidth : boxWidth + 20 };

  // The extension decides for WebP, so "photo.WEBP" is shown as a picture even when its stored
  // type is not image.
  const isPicture = type === FileType.Image || extension === OtherFileType.WebP;
  // Falsy for a video without a poster and for the remaining types, which sends them to the type
  // icon.
  const pictureHandle = isPicture ? handle : type === FileType.Video && thumbnail;
  if (!pictureHandle) return <IconPreview type={type} fileExtension={extension} {...box} />;
  return (
    <View testID="file-image" style={[styles.box, box]}>
      <CachedImage
        handle={pictureHandle}
        size={size}
        testId="preview-cached-image"
        resizeMode={resizeMode}
        accessibilityLabel={file.metadata.filename}
      />
      {isPicture ? null : (
        <View style={styles.playMark}>
          <DuotoneIcon name="play-circle" size={isDefaultSize ? 40 : 20} color={Colors.custom1} />
        </View>
      )}
    </View>
  );
}
