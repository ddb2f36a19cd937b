/*
 * Builds icon components from path strings. The icon function wraps a drawing function in a
 * component that settles size and colour; line, solid and linesAndPart make such functions, and a
 * few icons bring their own. The colour is passed in at each render, so one definition follows the
 * theme. Some small components at the end choose between two finished icons, while BackIcon draws
 * its own Svg because its colour comes from the current solution.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import Svg, { Circle, Path, type PathProps } from 'react-native-svg';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useTheme } from '../theme/useTheme';

export type IconProps = {
  fill?: string;
  /** Sets width and height; `width` and `height` override it. */
  size?: number;
  /**
   * When only one of the two is given, the other follows from the proportions of the box.
   */
  width?: number;
  height?: number;
};

/**
 * Receives the final colour and returns the content of the Svg, in the coordinates of the icon's
 * box.
 */
type Draw = (color: string) => ReactNode;

/** Browsers would shrink the icon beside a long text, devices never do. */
const inFullSize = { flexShrink: 0 };

/** Creates an icon component. Its `fill` defaults to the theme's body text colour. */
export function icon(name: string, draw: Draw, defaultSize = 24, box = [24, 24]) {
  // Height per unit of width. A box of 8 by 14 gives 1.75, so a size of 8 means 8 wide and 14
  // high.
  const ratio = (box[1] ?? 24) / (box[0] ?? 24);
  function Icon({ fill, size = defaultSize, width, height }: IconProps) {
    const { colors } = useTheme().currentTheme;
    // The width comes first, then the height converted back, then the size. A height of 28 alone,
    // at a ratio of 1.75, gives a width of 16.
    const drawnWidth = width ?? (height === undefined ? size : height / ratio);
    return (
      <Svg
        width={drawnWidth}
        height={height ?? drawnWidth * ratio}
        viewBox={`0 0 ${box.join(' ')}`}
        style={inFullSize}
        aria-hidden
      >
        {draw(fill ?? colors.texts.regular)}
      </Svg>
    );
  }
  // The inner function has the same name for every icon; this tells them apart in React's
  // developer tools.
  Icon.displayName = name;
  return Icon;
}

/**
 * Keeps the path and the stroke width until the icon renders. Only then is stroke read, so it may
 * be declared further down.
 */
export const line = (d: string, strokeWidth = 2): Draw =>
  function drawLine(color) {
    return <Path d={d} {...stroke(color, strokeWidth)} />;
  };

/**
 * Without "none", SVG would fill the area that a path spans, even an open one, in black.
 */
const stroke = (color: string, strokeWidth = 2): PathProps => ({
  stroke: color,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
  fill: 'none',
});

/**
 * With "evenodd", a subpath inside another one is a hole whichever way it is drawn. The check mark
 * and the cross in the filled circles are cut out like this.
 */
export const solid = (d: string): Draw =>
  function drawSolid(color) {
    return <Path d={d} fill={color} fillRule="evenodd" />;
  };

/** An icon of strokes and, optionally, a filled part. */
export const linesAndPart = (lines: string, part: string | undefined, strokeWidth: number): Draw =>
  function drawLinesAndPart(color) {
    return (
      <>
        <Path d={lines} {...stroke(color, strokeWidth)} />
        {part ? <Path d={part} fill={color} /> : null}
      </>
    );
  };

const PLUS = 'M12 5v14M5 12h14';
const CROSS = 'M6 6l12 12M18 6L6 18';
/**
 * Serves as an outline for adding a favourite and filled for removing one, so both have the same
 * shape.
 */
const STAR = 'M12 3l2.8 5.7 6.2.9-4.5 4.4 1.1 6.2L12 17.3l-5.6 2.9 1.1-6.2L3 9.6l6.2-.9z';
/**
 * A circle of radius 10 around 12 12, made of two half arcs. It is a path and not a Circle,
 * because a hole has to be in the same path as the shape around it.
 */
const DISC = 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20z';
const BIN = 'M4 7h16M9.5 7V4.5h5V7M6 7l1 13h10l1-13M10 11v5M14 11v5';

export const AddIcon = icon('AddIcon', line(PLUS));
export const AddFilterIcon = icon('AddFilterIcon', line('M3 6h18M6 12h7M9 18h3M18 13v8M14 17h8'));
export const AngleDownIcon = icon('AngleDownIcon', line('M5 9l7 7 7-7'), 16);
export const ArrowDownIcon = icon('ArrowDownIcon', line('M12 5v14M6 13l6 6 6-6'));
/**
 * The box has to match the coordinates of the path: this one is drawn in 12 by 8, and in the
 * default box it would sit small in a corner.
 */
export const ArrowDownSmallIcon = icon('ArrowDownSmallIcon', line('M1.5 1.5L6 6l4.5-4.5', 1.8), 12, [12, 8]);
export const ArrowRightIcon = icon('ArrowRightIcon', line('M1 1l6 6-6 6', 1.8), 8, [8, 14]);
export const ArrowUpIcon = icon('ArrowUpIcon', line('M12 19V5M6 11l6-6 6 6'));
export const CheckMarkIcon = icon('CheckMarkIcon', line('M1.5 6.5l4.5 4.5L14.5 1.5'), 16, [16, 12]);
export const CircleCheckmarkIcon = icon(
  'CircleCheckmarkIcon',
  solid(`${DISC}M16.2 8.2l1.5 1.5-7.2 7.2-4.2-4.2 1.5-1.5 2.7 2.7z`),
);
export const CopyLinkIcon = icon(
  'CopyLinkIcon',
  line(
    'M10 14a4 4 0 0 0 5.7 0l3.3-3.3a4 4 0 0 0-5.7-5.7L12 6.3M14 10a4 4 0 0 0-5.7 0L5 13.3A4 4 0 0 0 10.7 19l1.3-1.3',
  ),
);
export const DropdownIcon = icon('DropdownIcon', solid('M1 1h10L6 7z'), 12, [12, 8]);
export const DuplicateIcon = icon('DuplicateIcon', line('M9 9h11v11H9zM5.5 15H4V4h11v1.5'));
export const EditArrowRightIcon = icon('EditArrowRightIcon', line('M5 12h14M13 6l6 6-6 6'));
export const ExportIcon = icon('ExportIcon', line('M12 15V4M7.5 8L12 3.5 16.5 8M5 13v7h14v-7'));
export const FavoriteAddIcon = icon('FavoriteAddIcon', line(STAR, 1.8));
export const FavoriteRemoveIcon = icon('FavoriteRemoveIcon', solid(STAR));
/**
 * Each "v.01" is a bullet: the line has almost no length, but its round caps make it a dot as wide
 * as the stroke.
 */
export const GroupIcon = icon('GroupIcon', line('M4 5h16v5H4zM8 14h12M8 19h12M4 14v.01M4 19v.01'));
/**
 * Repeats the path of GroupIcon and adds a slash, so a change of that shape has to be made in
 * both.
 */
export const UngroupIcon = icon(
  'UngroupIcon',
  line('M4 5h16v5H4zM8 14h12M8 19h12M4 14v.01M4 19v.01M3 21L21 3'),
);
export const HistoryIcon = icon('HistoryIcon', line('M4 4v5h5M4.5 9a8.5 8.5 0 1 1-1 4M12 7.5V12l3 2'));
/**
 * Combines outlines with a filled dot, which line cannot do with its single path.
 */
export const InfoCircle = icon(
  'InfoCircle',
  (color) => (
    <>
      <Circle cx={12} cy={12} r={9} {...stroke(color)} />
      <Path d="M12 11v5.5" {...stroke(color)} />
      <Circle cx={12} cy={7.6} r={1.3} fill={color} />
    </>
  ),
  20,
);
export const LockIcon = icon(
  'LockIcon',
  line('M6 10.5h12v9H6zM8.5 10.5V7.8a3.5 3.5 0 0 1 7 0v2.7M12 14v2.2', 1.8),
);
export const MenuIcon = icon('MenuIcon', line('M4 7h16M4 12h16M4 17h16'));
export const MinusCircleIcon = icon(
  'MinusCircleIcon',
  line('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM8 12h8', 1.8),
);
export const MoreIcon = icon('MoreIcon', (color) => <Dots color={color} />);
export const MoreVerticalIcon = icon('MoreVerticalIcon', (color) => <Dots color={color} isVertical />);
/**
 * The path of MinusCircleIcon with an upright stroke added; the two have to change together.
 */
export const PlusCircleIcon = icon(
  'PlusCircleIcon',
  line('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM8 12h8M12 8v8', 1.8),
);
export const PrintIcon = icon('PrintIcon', line('M7 9V3.5h10V9M7 17H3.5V9h17v8H17M7 14h10v6.5H7z'));
export const RemoveIcon = icon('RemoveIcon', line(BIN));
export const SearchIcon = icon(
  'SearchIcon',
  line('M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13zM15.3 15.3L20 20'),
  20,
);
export const SettingIcon = icon('SettingIcon', (color) => (
  <>
    <Path
      d="M12 3.2l1 2.3 2.5 1 2.3-1 1.7 1.7-1 2.3 1 2.5 2.3 0v0l-2.3 0-1 2.5 1 2.3-1.7 1.7-2.3-1-2.5 1-1 2.3-1-2.3-2.5-1-2.3 1-1.7-1.7 1-2.3-1-2.5 1-2.5-1-2.3 1.7-1.7 2.3 1 2.5-1z"
      {...stroke(color, 1.8)}
    />
    <Circle cx={12} cy={12} r={3} {...stroke(color, 1.8)} />
  </>
));
export const Sliders = icon(
  'Sliders',
  line(
    'M3 7h9M18 7h3M15 4.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 0 0 0-5.6zM3 17h3M12 17h9M9 14.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 0 0 0-5.6z',
  ),
);
export const SolutionDescriptionIcon = icon(
  'SolutionDescriptionIcon',
  line('M4 20l1-4.5L16.5 4l3.5 3.5L8.5 19zM14 6.5l3.5 3.5', 1.8),
  20,
);
export const SubscribeIcon = icon(
  'SubscribeIcon',
  line('M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 21h4M12 5V3'),
);
/**
 * The bell of SubscribeIcon with a slash; its path is repeated here too.
 */
export const UnsubscribeIcon = icon(
  'UnsubscribeIcon',
  line('M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 21h4M12 5V3M4 4l16 16'),
);
export const UserProfileEmailIcon = icon(
  'UserProfileEmailIcon',
  line('M3 5.5h18v13H3zM3.5 6.5L12 13l8.5-6.5', 1.8),
);
export const ViewsIcon = icon(
  'ViewsIcon',
  line('M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z', 1.8),
);

function Dots({ color, isVertical = false }: { color: string; isVertical?: boolean }) {
  // The centres are 7 apart around the middle, 12. With a radius of 1.9, gaps of 3.2 remain
  // between the dots.
  return [5, 12, 19].map((position) => (
    <Circle
      key={position}
      cx={isVertical ? 12 : position}
      cy={isVertical ? position : 12}
      r={1.9}
      fill={color}
    />
  ));
}

/**
 * Strokes scale with the icon: 2.4 in a box of 24 is drawn 1.6 wide at the default size of 16.
 */
const Cross = icon('Cross', line(CROSS, 2.4), 16);
/**
 * Here the cross is a closed outline and not two lines, because only an area can be cut out of the
 * disc.
 */
const RoundedCross = icon(
  'RoundedCross',
  solid(
    `${DISC}M15.5 7.1l1.4 1.4-3.5 3.5 3.5 3.5-1.4 1.4-3.5-3.5-3.5 3.5-1.4-1.4 3.5-3.5-3.5-3.5 1.4-1.4 3.5 3.5z`,
  ),
  20,
);

/** With `isRounded`, the cross is inside a filled circle, as in clear buttons. */
export function CloseIcon({ isRounded = false, ...props }: IconProps & { isRounded?: boolean }) {
  // Without a given size, the rounded cross is 20 wide and the plain one 16, so switching changes
  // the layout.
  return isRounded ? <RoundedCross {...props} /> : <Cross {...props} />;
}

const RingedPlus = icon(
  'RingedPlus',
  line('M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19zM12 8v8M8 12h8', 1.8),
);

export function PlusIcon({ withBorder = false, ...props }: IconProps & { withBorder?: boolean }) {
  // Both have a default size of 24, so the ring does not change the space that the icon takes.
  return withBorder ? <RingedPlus {...props} /> : <AddIcon {...props} />;
}

/**
 * Mirrors ArrowRightIcon with the same box, stroke and default size, so that both directions take
 * the same space.
 */
const DirectionLeft = icon('DirectionLeft', line('M7 1L1 7l6 6', 1.8), 8, [8, 14]);

export function DirectionalArrowIcon({ direction, ...props }: IconProps & { direction: 'left' | 'right' }) {
  return direction === 'left' ? <DirectionLeft {...props} /> : <ArrowRightIcon {...props} />;
}

/** The chevron of back buttons; its colour defaults to the current solution's. */
export const BackIcon = observer(function BackIcon({ color }: { color?: string }) {
  // The component is an observer, so a change of observable state that is read here draws the
  // chevron again.
  const { adaptiveSolutionColor } = useCurrentSolution();
  // An empty colour also falls back to that of the solution, because the test is "||" and not
  // "??".
  return (
    <Svg width={16} height={24} viewBox="0 0 16 24" aria-hidden>
      <Path d="M12 4l-9 8 9 8" {...stroke(color || adaptiveSolutionColor)} />
    </Svg>
  );
});
