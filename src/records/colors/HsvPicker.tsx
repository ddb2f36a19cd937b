import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { GradientFill } from '@/cells/parts/GradientFill';
import { hex } from '@/fields/colorFormats';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DragArea } from './DragArea';
import type { Hsv } from './Hsv';

type Props = { value: Hsv; onChange: (value: Hsv) => void };

const THUMB = 28;

const hues = [0, 60, 120, 180, 240, 300, 360].map((hue) => hex({ hue, saturation: 1, lightness: 1 }));

const useStyles = makeStyles(({ colors }) => ({
  picker: { gap: 16 },
  square: { height: 216, borderRadius: 8 },
  bar: { height: THUMB, borderRadius: 8 },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'hidden', borderRadius: 8 },
  shade: { position: 'absolute', top: 0, left: 0 },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderWidth: 3,
    borderRadius: THUMB / 2,
    borderColor: colors.main.light,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.4)',
  },
  thumbInSquare: { marginTop: -THUMB / 2 },
}));

/** A colour picker: a square for saturation and brightness, and a bar for the hue. */
export function HsvPicker({ value, onChange }: Props) {
  const styles = useStyles();
  const { hue, saturation, lightness } = value;
  const pureColor = hex({ hue, saturation: 1, lightness: 1 });
  return (
    <View style={styles.picker}>
      <DragArea
        onDrag={({ x, y }) => onChange({ hue, saturation: x, lightness: 1 - y })}
        style={styles.square}
      >
        <View style={styles.fill}>
          <GradientFill colors={['#FFFFFF', pureColor]} />
          <Shade />
        </View>
        <View
          style={[
            styles.thumb,
            styles.thumbInSquare,
            { left: `${saturation * 100}%`, top: `${(1 - lightness) * 100}%`, backgroundColor: hex(value) },
          ]}
        />
      </DragArea>
      <DragArea onDrag={({ x }) => onChange({ ...value, hue: Math.min(359, x * 360) })} style={styles.bar}>
        <View style={styles.fill}>
          <GradientFill colors={hues} />
        </View>
        <View style={[styles.thumb, { left: `${hue / 3.6}%`, backgroundColor: pureColor }]} />
      </DragArea>
    </View>
  );
}

/** A vertical gradient to black. */
function Shade() {
  const styles = useStyles();
  // React's ids contain punctuation that is not allowed in `url(#…)`.
  const id = `shade${useId().replaceAll(/\W/g, '')}`;
  return (
    <Svg width="100%" height="100%" aria-hidden style={styles.shade}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#000000" stopOpacity={0} />
          <Stop offset={1} stopColor="#000000" />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
