import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { PanResponder, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { makeStyles } from '@/ui/theme/makeStyles';
import { getBounds, getPath, type Point, type Stroke } from './strokes';

export interface SignaturePadHandle {
  /** The drawing as a data URL; undefined while the pad is empty. */
  read: () => Promise<string | undefined>;
  clear: () => void;
}

type Props = {
  ref: Ref<SignaturePadHandle>;
  /** The drawing can still be read. */
  isHidden: boolean;
  onStroke: () => void;
};

// The blue of a pen, which is visible in both the light and dark theme.
const INK = '#3A86FF';
const LINE = 2.5;
const PICTURE_SCALE = 3;
/** Tall letters and those below the line need more than the signing area: the paper around it is drawn on, too. */
const ROOM_AROUND = 500;

const useStyles = makeStyles(() => ({
  pad: {
    position: 'absolute',
    top: -ROOM_AROUND,
    right: 0,
    bottom: -ROOM_AROUND,
    left: 0,
    // Otherwise mobile browsers scroll the page while drawing.
    touchAction: 'none',
  } as ViewStyle,
  hidden: { display: 'none' },
  // With `display: 'none'` it would have no size, and its picture would be empty.
  picture: { position: 'absolute', opacity: 0 },
}));

/** Created once per pad, because a stroke in progress must survive re-renders. */
function createPen() {
  let start: Point = { x: 0, y: 0 };
  let handlers = { onStart: (_point: Point) => {}, onMove: (_point: Point) => {} };
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      start = { x: nativeEvent.locationX, y: nativeEvent.locationY };
      handlers.onStart(start);
    },
    onPanResponderMove: (_event, { dx, dy }) => handlers.onMove({ x: start.x + dx, y: start.y + dy }),
  });
  return {
    panHandlers,
    setHandlers(newHandlers: typeof handlers) {
      handlers = newHandlers;
    },
  };
}

function Lines({ strokes }: { strokes: readonly Stroke[] }) {
  return strokes.map((stroke, index) => (
    <Path
      key={index}
      d={getPath(stroke)}
      stroke={INK}
      strokeWidth={LINE}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  ));
}

/** A canvas for drawing with a finger, a pen or a mouse. */
export function SignaturePad({ ref, isHidden, onStroke }: Props) {
  const styles = useStyles();
  const [strokes, setStrokes] = useKeptState('strokes', (): readonly Stroke[] => []);
  const [pen] = useState(createPen);
  const picture = useRef<Svg>(null);

  useEffect(() =>
    pen.setHandlers({
      onStart: (point) => {
        setStrokes((drawn) => [...drawn, [point]]);
        onStroke();
      },
      onMove: (point) => setStrokes((drawn) => [...drawn.slice(0, -1), [...(drawn.at(-1) ?? []), point]]),
    }),
  );
  useImperativeHandle(ref, () => ({
    read: () =>
      new Promise((resolve) => {
        if (strokes.length === 0 || !picture.current) resolve(undefined);
        else picture.current.toDataURL((base64) => resolve(`data:image/png;base64,${base64}`));
      }),
    clear: () => setStrokes([]),
  }));

  const { x, y, width, height } = getBounds(strokes, LINE);
  return (
    <>
      <View
        testID="signature-pad"
        {...pen.panHandlers}
        pointerEvents="box-only"
        style={[styles.pad, isHidden && styles.hidden]}
      >
        <Svg width="100%" height="100%">
          <Lines strokes={strokes} />
        </Svg>
      </View>
      {strokes.length > 0 ? (
        // The image that is saved: cropped to the drawing, and scaled up for sharp lines.
        <View pointerEvents="none" aria-hidden style={styles.picture}>
          <Svg
            ref={picture}
            width={width * PICTURE_SCALE}
            height={height * PICTURE_SCALE}
            viewBox={`${x} ${y} ${width} ${height}`}
          >
            <Lines strokes={strokes} />
          </Svg>
        </View>
      ) : null}
    </>
  );
}
