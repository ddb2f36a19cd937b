/*
 * Maps each field type to an icon component drawn from SVG path data. `circle` and `box` return
 * path strings, which are joined with handwritten ones and passed to `draw`, and `draw` turns them
 * into a component. This happens once, when the module loads, so a type keeps the same component
 * across renders. `getFieldIcon` is the way in from outside and adds the fallback for missing
 * types.
 */
import type { ComponentType } from 'react';
import { FieldType } from '@/model/fields/FieldType';
import { icon, type IconProps, linesAndPart } from '../icons/icons';

/**
 * The coordinates in this module all lie between 0 and 20, so a new drawing has to use the same
 * scale. `part` is a second, separate path, such as the inner circle of `singleselectfield`.
 */
const draw = (lines: string, part?: string) =>
  icon('FieldDrawing', linesAndPart(lines, part, 1.75), 12, [20, 20]);

/**
 * Starts at the leftmost point and goes round in two half circles, because an SVG arc that ends
 * where it starts draws nothing. For `circle(10, 8.5, 2)` the path starts at 8, 8.5, runs 4 to the
 * right and then 4 back.
 */
function circle(x: number, y: number, radius: number): string {
  return `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
}

/**
 * Takes the top left corner and the outer size, and runs clockwise from the end of the top left
 * curve. For `box(3, 4.5, 14, 12.5, 2)` it starts at 5, 4.5 with a top edge of 10 and sides of
 * 8.5.
 */
function box(x: number, y: number, width: number, height: number, radius: number): string {
  // The signs give the direction in which a corner moves: 1, 1 goes right and down, -1, 1 goes
  // left and down, and so on round the box.
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`;
  // The straight edges are what the two corners leave over, so the radius may be at most half the
  // shorter side; beyond that a length turns negative and the edge runs backwards. At exactly
  // half, as in `yesnofield` with height 9.4 and radius 4.7, the sides shrink to 0 and the ends
  // become half circles.
  const across = width - 2 * radius;
  const down = height - 2 * radius;
  return `M${x + radius} ${y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`;
}

/**
 * This and the next three drawings have names because several types share them; `text` is also the
 * fallback in `getFieldIcon`.
 */
const text = draw('M4 6V4h12v2M10 4v12M7.5 16h5');
const textArea = draw('M3 5h14M3 10h14M3 15h8');
/**
 * Path strings can be joined like this because each piece begins with a capital M, an absolute
 * move that does not depend on where the piece before it ended.
 */
const date = draw(`${box(3, 4.5, 14, 12.5, 2)}M3 8.8h14M7 2.8v3.2M13 2.8v3.2`);
const status = draw('M5 17.5V3.2M5 4h10.5l-2.3 3.2 2.3 3.3H5');

/**
 * `Record` demands an entry for each `FieldType`, so a type added there without a drawing here
 * fails type checking. Types with the same picture should share a constant, as the dates do, since
 * each call of `draw` makes another component.
 */
const fieldIcons: Readonly<Record<FieldType, ComponentType<IconProps>>> = {
  textfield: text,
  unknownfield: text,
  dependencyfield: text,
  sectiondivider: text,
  view_divider: text,
  textareafield: textArea,
  textnestedfield: textArea,
  datefield: date,
  daterangefield: date,
  duedatefield: date,
  firstcreatedfield: date,
  lastupdatedfield: date,
  statusfield: status,
  lastvisitedfield: status,
  recordtitlefield: draw('M5 4v12M15 4v12M5 10h10'),
  emailfield: draw(`${box(2.5, 4.5, 15, 11, 2)}M3.5 6.3l6.5 4.9 6.5-4.9`),
  addressfield: draw(
    'M10 17.8s5.8-5 5.8-9.3a5.8 5.8 0 0 0-11.6 0c0 4.3 5.8 9.3 5.8 9.3z',
    circle(10, 8.5, 2),
  ),
  richtextareafield: draw(
    'M11.5 2.5H6A1.5 1.5 0 0 0 4.5 4v12A1.5 1.5 0 0 0 6 17.5h8a1.5 1.5 0 0 0 1.5-1.5V6.5zM11.5 2.5v4h4M7.5 10.5h5M7.5 13.8h5',
  ),
  linkfield: draw(
    'M8.6 11.4a3.2 3.2 0 0 0 4.6 0l2.8-2.8A3.2 3.2 0 0 0 11.4 4l-1.1 1.1M11.4 8.6a3.2 3.2 0 0 0-4.6 0L4 11.4A3.2 3.2 0 0 0 8.6 16l1.1-1.1',
  ),
  phonefield: draw(`${box(5.5, 2.5, 9, 15, 2)}M9 14.6h2`),
  recordidfield: draw(`${box(2.5, 4.5, 15, 11, 2)}M6.5 8v4M10 8v4h1.4a2 2 0 0 0 0-4z`),
  colorpickerfield: draw(
    'M10 2.8s-5.3 5.3-5.3 9.2a5.3 5.3 0 0 0 10.6 0c0-3.9-5.3-9.2-5.3-9.2zM10 14.6a2.6 2.6 0 0 0 2.6-2.6',
  ),
  checklistfield: draw('M2.8 5.5l1.6 1.6L7.3 4M2.8 13.5l1.6 1.6L7.3 12M10.5 5.8H17M10.5 13.8H17'),
  durationfield: draw('M5 2.8h10M5 17.2h10M6.3 2.8v2.7L10 10l3.7-4.5V2.8M6.3 17.2v-2.7L10 10l3.7 4.5v2.7'),
  timetrackingfield: draw(`${circle(10, 11.4, 6.1)}M8 2.6h4M10 8.2v3.2M15.2 5.4l.9.9`),
  timefield: draw(`${circle(10, 10, 7.2)}M10 5.8V10l2.9 1.8`),
  multipleselectfield: draw(`${box(2.5, 3.3, 15, 5.4, 2.7)}${box(2.5, 11.3, 10, 5.4, 2.7)}`),
  singleselectfield: draw(circle(10, 10, 7.2), circle(10, 10, 3.3)),
  tagsfield: draw(
    'M3 9V4.5A1.5 1.5 0 0 1 4.5 3H9a2 2 0 0 1 1.4.6l6 6a1.7 1.7 0 0 1 0 2.4L12 16.4a1.7 1.7 0 0 1-2.4 0l-6-6A2 2 0 0 1 3 9z',
    circle(6.8, 6.8, 1.3),
  ),
  yesnofield: draw(box(1.8, 5.3, 16.4, 9.4, 4.7), circle(13.4, 10, 2.6)),
  ipaddressfield: draw(
    `${circle(10, 10, 7.2)}M2.8 10h14.4M10 2.8c3.2 3.4 3.2 11 0 14.4M10 2.8c-3.2 3.4-3.2 11 0 14.4`,
  ),
  linkedrecordfield: draw(
    `${box(2.5, 2.8, 7.5, 5.8, 1.3)}${box(10, 11.4, 7.5, 5.8, 1.3)}M6.2 8.6v4.2a1.5 1.5 0 0 0 1.5 1.5H10`,
  ),
  userfield: draw(`${circle(10, 6.6, 3.4)}M3.6 17.2a6.4 6.4 0 0 1 12.8 0`),
  filefield: draw(
    'M15.8 9.4l-6 6a3.6 3.6 0 0 1-5.1-5.1l6.4-6.4a2.5 2.5 0 0 1 3.5 3.5l-6.3 6.3a1.2 1.2 0 0 1-1.7-1.7l5.5-5.5',
  ),
  signaturefield: draw(
    'M2.8 17.2h14.4M3.5 13.2c2.6-1.2 5.3-5.4 4.8-8.2-.4-2-2.6-1.2-2.5 1.7.1 3.2 1.4 6.2 3 6 1.5-.2 1.5-2.8 2.7-2.8s.6 2.4 1.9 2.4 1.3-1.2 2.8-1.2',
  ),
  numberfield: draw('M8 3.2l-1.8 13.6M13.8 3.2L12 16.8M3.6 7.3h13.2M3.2 12.7h13.2'),
  currencyfield: draw(
    'M10 2.2v15.6M14 6.6C13.6 5.2 12 4.5 10 4.5c-2.3 0-4 1-4 2.7 0 3.9 8.2 1.7 8.2 5.5 0 1.8-1.8 2.8-4.2 2.8-2.2 0-3.9-.8-4.3-2.4',
  ),
  percentfield: draw(`${circle(6, 6, 2.4)}${circle(14, 14, 2.4)}M15.5 4.5l-11 11`),
  percentcompletefield: draw(circle(10, 10, 7.2), 'M10 10V5.4A4.6 4.6 0 1 1 5.4 10z'),
  autonumberfield: draw(
    'M3.4 4.2L5 3.2v5.2M3.3 12.6c.3-1.3 3-1.3 3 .3 0 1.2-2.9 2.2-3 3.9h3.1M10 5.8h7M10 14.6h7',
  ),
  countfield: draw('M4.6 4v12M8.2 4v12M11.8 4v12M15.4 4v12M2.4 13.2l15.2-6.4'),
  votefield: draw(
    'M6.6 9L9.5 2.9a2 2 0 0 1 2 2V8h3.6a1.6 1.6 0 0 1 1.6 1.9l-.9 5.5a1.6 1.6 0 0 1-1.6 1.3H6.6zM6.6 9H3.3v7.7h3.3',
  ),
  numbersliderfield: draw('M2.5 10h4.2M12.3 10h5.2', circle(9.5, 10, 3.2)),
  formulafield: draw(
    'M10.2 3.7C8.2 2.9 7.1 4 6.8 5.9L5.3 14c-.3 1.8-1.3 2.6-3 2M3.8 8.3h5.2M11.2 9.8l5.6 6.2M16.8 9.8L11.2 16',
  ),
  ratingfield: draw('M10 2.8l2 4.85 5.23.4-4 3.4 1.24 5.1L10 13.8l-4.47 2.75 1.24-5.1-4-3.4 5.23-.4z'),
  socialnetworkfield: draw(
    `${circle(5, 10, 2.3)}${circle(14.7, 4.9, 2.3)}${circle(14.7, 15.1, 2.3)}M7.1 8.9l5.5-2.9M7.1 11.1l5.5 2.9`,
  ),
  rollupfield: draw('M15 6V3.3H5L10.8 10 5 16.7h10V14'),
  lookupfield: draw(`${circle(8.7, 8.7, 5.6)}M12.9 12.9l4.3 4.3`),
  fullnamefield: draw(
    `${box(2, 4, 16, 12, 2)}${circle(6.9, 8.6, 1.6)}M4.5 13.1a2.5 2.5 0 0 1 4.8 0M12 8.4h3M12 11.8h3`,
  ),
  subitemsfield: draw(
    `M3.3 2.8v10.3a1.5 1.5 0 0 0 1.5 1.5h4M3.3 6.8h5.5${box(8.8, 4.4, 8.4, 4.8, 1.2)}${box(8.8, 12.2, 8.4, 4.8, 1.2)}`,
  ),
  commentscountfield: draw(
    'M4.5 3.5h11A1.7 1.7 0 0 1 17.2 5.2v6.9a1.7 1.7 0 0 1-1.7 1.7H9.6L5.8 17v-3.2H4.5a1.7 1.7 0 0 1-1.7-1.7V5.2a1.7 1.7 0 0 1 1.7-1.7zM6.6 8.7h6.8',
  ),
  buttonfield: draw(`${box(2, 5.8, 16, 8.4, 2)}M7 10h6`),
};

/** The icon of a field type; the text icon for types that this version does not know yet. */
export function getFieldIcon(fieldType: FieldType | undefined): ComponentType<IconProps> {
  // An undefined type becomes the text field's entry. The second `??` looks needless to the
  // compiler, since the table's type promises a component for each key, but at run time an
  // unlisted type yields undefined, and React throws when asked to render that as a component.
  return fieldIcons[fieldType ?? FieldType.textfield] ?? text;
}
