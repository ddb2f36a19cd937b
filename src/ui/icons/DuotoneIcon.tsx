import { definition as genericIcon } from '@fortawesome/free-solid-svg-icons/faShapes';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { duotoneLayers } from './duotoneLayers';

type Props = {
  name: string;
  /** Renders nothing for unknown names, instead of a generic icon. */
  isKnownOnly?: boolean;
  size?: number;
  color: string;
  secondaryOpacity?: number;
};

type Icon = typeof genericIcon;
type Layers = ReturnType<typeof duotoneLayers> & { viewBox: string };

const layersByIcon = new Map<Icon, Layers>();

function layersOf(icon: Icon): Layers {
  let layers = layersByIcon.get(icon);
  if (!layers) {
    const [width, height, , , path] = icon.icon;
    layers = { viewBox: `0 0 ${width} ${height}`, ...duotoneLayers([path].flat().join('')) };
    layersByIcon.set(icon, layers);
  }
  return layers;
}

// Loaded lazily: the icons are a large part of the bundle, and signing in needs none of them.
const Picture = lazy(async () => {
  // When the chunk cannot be loaded, show generic icons instead of crashing.
  const icons = await import('./solutionIcons').catch(() => undefined);
  function LoadedPicture({ name, isKnownOnly, size, color, secondaryOpacity = 0.4 }: Props) {
    const icon = icons?.solutionIcons.get(name);
    if (!icon && isKnownOnly) return null;
    const { viewBox, faint, full } = layersOf(icon ?? genericIcon);
    return (
      <Svg width={size} height={size} viewBox={viewBox} aria-hidden>
        <G opacity={secondaryOpacity}>
          <Path d={faint} fill={color} />
        </G>
        <Path d={full} fill={color} />
      </Svg>
    );
  }
  return { default: LoadedPicture };
});

/** A solution icon in two tones of one colour. */
export function DuotoneIcon({ size = 24, ...props }: Props) {
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <Picture size={size} {...props} />
    </Suspense>
  );
}
