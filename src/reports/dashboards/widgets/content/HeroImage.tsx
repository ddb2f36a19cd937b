import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { IMAGE_FIT_TO_RESIZE_MODE } from './backgrounds';
import { DefaultHeroPicture, HERO_PICTURE_RATIO, UnavailablePicture } from './pictures';
import { usePicture } from './usePicture';

interface Props {
  image: WidgetOf<'hero-widget'>['params']['general']['image'];
  /** Whether the width follows from the picture instead of the room for it. */
  hasOwnWidth: boolean;
}

const styles = StyleSheet.create({ picture: { maxWidth: '100%', overflow: 'hidden', borderRadius: 4 } });

/** The picture of a hero, or a drawing if there is none. */
export const HeroImage = observer(function HeroImage({ image, hasOwnWidth }: Props) {
  const { height, fit } = image;
  const { address, hasFailed, onError } = usePicture(image);
  const [loadedRatio, setLoadedRatio] = useState<number>();

  const ratio = address ? loadedRatio : HERO_PICTURE_RATIO;
  const size = { height, width: hasOwnWidth && ratio ? height * ratio : ('100%' as const) };
  if (!address || hasFailed) {
    // Without the picture there is no width either.
    if (address && hasOwnWidth) return null;
    return (
      <View style={[styles.picture, size]}>{address ? <UnavailablePicture /> : <DefaultHeroPicture />}</View>
    );
  }
  return (
    <Image
      testID="hero-picture"
      accessibilityLabel=""
      source={address}
      contentFit={IMAGE_FIT_TO_RESIZE_MODE[fit]}
      draggable={false}
      onLoad={({ source }) => setLoadedRatio(source.width / source.height)}
      onError={onError}
      style={[styles.picture, size]}
    />
  );
});
