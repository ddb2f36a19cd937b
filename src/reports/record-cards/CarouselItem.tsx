import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { isAndroid } from '@/platform/device';
import { Touchable } from '@/ui/buttons/Touchable';
import { CachedImage } from '@/ui/files/CachedImage';
import { getFileExtension } from '@/ui/files/fileNames';
import { FileType } from '@/ui/files/FileType';
import { IconPreview } from '@/ui/files/IconPreview';
import { DuotoneIcon } from '@/ui/icons/DuotoneIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { FileObject } from '@/utils/FileObject';

interface Props {
  item: FileObject;
  onOpen: () => void;
  cardWidth: number;
}

const ICON_SIZE = 48;

const useStyles = makeStyles(() => ({
  page: { height: '100%', alignItems: 'center', justifyContent: 'center' },
  image: { marginHorizontal: 0, borderRadius: 0 },
  playMark: { position: 'absolute' },
}));

/** Android cannot decode TIFF images. */
function isDrawable({ metadata }: FileObject): boolean {
  return !isAndroid || metadata?.mimetype !== 'image/tiff';
}

/** One page of the cover carousel: an image, the thumbnail of a video, or the icon of the file type. */
export function CarouselItem({ item, onOpen, cardWidth }: Props) {
  const styles = useStyles();
  const { file_type: type, handle, metadata, video_thumbnail_handle: thumbnail } = item;
  const isVideo = type === FileType.Video;
  const picture = (isVideo && thumbnail) || (type === FileType.Image && isDrawable(item) && handle);
  return (
    <Touchable
      activeOpacity={0.8}
      accessibilityLabel={metadata?.filename}
      onPress={onOpen}
      style={[styles.page, { width: cardWidth }]}
    >
      {picture ? (
        <CachedImage
          handle={picture}
          size="medium"
          testId="carousel-image"
          resizeMode="cover"
          useFullWidth
          useFullHeight
          style={styles.image}
        />
      ) : (
        <View testID="carousel-file">
          <IconPreview
            type={type}
            fileExtension={getFileExtension(metadata?.filename ?? '')}
            width={ICON_SIZE}
            height={ICON_SIZE}
          />
        </View>
      )}
      {picture && isVideo ? (
        <View pointerEvents="none" style={styles.playMark}>
          <DuotoneIcon name="play-circle" size={50} color={Colors.custom1} />
        </View>
      ) : null}
    </Touchable>
  );
}
