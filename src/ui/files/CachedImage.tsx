import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet } from 'react-native';
import { useStores } from '@/stores/useStores';
import { type FileSize, getFileUrl } from './getFileUrl';

type Props = {
  handle: string;
  size?: FileSize;
  testId?: string;
  resizeMode?: ImageContentFit;
  useFullWidth?: boolean;
  useFullHeight?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Without it, screen readers pass over the image. */
  accessibilityLabel?: string;
  onError?: () => void;
};

const boxes = { small: 24, medium: 32, large: 93, default: '100%' } as const;

const styles = StyleSheet.create({ image: { borderRadius: 4, marginHorizontal: 3 } });

/** A stored file as an image, loaded through the image cache. */
export const CachedImage = observer(function CachedImage({
  handle,
  size = 'small',
  testId = 'cached-image',
  resizeMode = 'cover',
  useFullWidth = false,
  useFullHeight = false,
  style,
  accessibilityLabel = '',
  onError,
}: Props) {
  const { policy, signature } = useStores().memberStore.user?.fileSecurity ?? {};
  const source = getFileUrl(handle, size, policy, signature);
  return (
    <Image
      testID={testId}
      accessibilityLabel={accessibilityLabel}
      source={source}
      recyclingKey={source}
      contentFit={resizeMode}
      onError={onError}
      // Otherwise browsers start a drag-and-drop of the image during a swipe.
      draggable={false}
      style={[
        styles.image,
        { width: useFullWidth ? '100%' : boxes[size], height: useFullHeight ? '100%' : boxes[size] },
        style,
      ]}
    />
  );
});
