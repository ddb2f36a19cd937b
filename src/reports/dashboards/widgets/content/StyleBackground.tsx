import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import { readBackgroundColor } from '../../dashboardColors';
import {
  type Background,
  type BackgroundBlur,
  type ColorOverlay,
  getBlurRadius,
  IMAGE_FIT_TO_RESIZE_MODE,
  transformColorOverlayToString,
} from './backgrounds';
import { DefaultBannerPicture } from './pictures';
import { usePicture } from './usePicture';

interface Props {
  background: Background;
  colorOverlay?: ColorOverlay;
  backgroundBlur?: BackgroundBlur;
}

/** The colour or picture behind the content of its parent. */
export const StyleBackground = observer(function StyleBackground({
  background,
  colorOverlay,
  backgroundBlur,
}: Props) {
  const { address, hasFailed, onError } = usePicture(background);
  const { colors, isLightTheme } = useTheme().currentTheme;
  const blurRadius = getBlurRadius(backgroundBlur);
  if (background.type === 'color') {
    // Text without a colour behind it is dark: in the dark theme it needs a white ground, as in other frames.
    const ground = isLightTheme ? 'transparent' : colors.main.light;
    return <ColorBackground color={readBackgroundColor(background.color) ?? ground} />;
  }
  return (
    <>
      {address && !hasFailed ? (
        <Image
          testID="background-picture"
          accessibilityLabel=""
          source={address}
          contentFit={IMAGE_FIT_TO_RESIZE_MODE[background.fit]}
          draggable={false}
          blurRadius={blurRadius}
          onError={onError}
          // Browsers blur the edges too: keep them outside of the frame.
          style={[StyleSheet.absoluteFill, blurRadius > 0 && { margin: -2 * blurRadius }]}
        />
      ) : (
        <View style={StyleSheet.absoluteFill}>
          <DefaultBannerPicture />
        </View>
      )}
      {colorOverlay?.isActive ? (
        <ColorBackground color={transformColorOverlayToString(colorOverlay)} />
      ) : null}
    </>
  );
});

function ColorBackground({ color }: { color: string }) {
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />;
}
