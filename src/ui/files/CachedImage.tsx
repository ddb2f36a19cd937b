import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { type StyleProp, StyleSheet } from 'react-native';
import { useStores } from '@/stores/useStores';
import { useRetryWhenConnected } from '../feedback/useRetryWhenConnected';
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
  const [failedSource, setFailedSource] = useState<string>();
  const [attempt, setAttempt] = useState(0);
  const retry = () => {
    setFailedSource(undefined);
    setAttempt(attempt + 1);
  };
  return (
    <>
      <Image
        // An image that has failed only loads again when it is mounted anew.
        key={attempt}
        testID={testId}
        accessibilityLabel={accessibilityLabel}
        source={source}
        recyclingKey={source}
        contentFit={resizeMode}
        onError={() => {
          setFailedSource(source);
          onError?.();
        }}
        // Otherwise browsers start a drag-and-drop of the image during a swipe.
        draggable={false}
        style={[
          styles.image,
          { width: useFullWidth ? '100%' : boxes[size], height: useFullHeight ? '100%' : boxes[size] },
          style,
        ]}
      />
      {source === failedSource ? <RetryWhenConnected onRetry={retry} /> : null}
    </>
  );
});

/** Only for images that have failed: a table has hundreds that would listen. */
const RetryWhenConnected = observer(function RetryWhenConnected({ onRetry }: { onRetry: () => void }) {
  useRetryWhenConnected(onRetry);
  return null;
});
