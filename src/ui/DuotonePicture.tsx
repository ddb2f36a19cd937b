import Svg, { G, Path } from 'react-native-svg';
import { definition as genericIcon } from '@fortawesome/free-solid-svg-icons/faShapes';
import { duotoneLayers } from './duotoneLayers';
import { solutionIcons } from './solutionIcons';

export type DuotoneIconProps = {
  /** An unknown name draws a generic icon. */
  name: string;
  size?: number;
  color: string;
  secondaryOpacity?: number;
};

type Layers = ReturnType<typeof duotoneLayers> & { width: number; height: number };

const layersByName = new Map<string, Layers>();

function layersOf(name: string): Layers {
  let layers = layersByName.get(name);
  if (!layers) {
    const [width, height, , , path] = (solutionIcons.get(name) ?? genericIcon).icon;
    layers = { width, height, ...duotoneLayers(Array.isArray(path) ? path.join('') : path) };
    layersByName.set(name, layers);
  }
  return layers;
}

/** Loaded apart from the first page, with the drawings of all icons. */
export default function DuotonePicture({ name, size = 24, color, secondaryOpacity = 0.4 }: DuotoneIconProps) {
  const { width, height, faint, full } = layersOf(name);
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${width} ${height}`}>
      <G opacity={secondaryOpacity}>
        <Path d={faint} fill={color} />
      </G>
      <Path d={full} fill={color} />
    </Svg>
  );
}
