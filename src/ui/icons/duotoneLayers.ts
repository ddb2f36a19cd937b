/**
 * Cuts an icon's path into shapes and sorts them into a faint and a full layer. outlines walks
 * through the path once and gives each shape its own text and bounding box; duotoneLayers then
 * groups the shapes by which box lies inside which. The real outlines are not compared.
 */
type Box = { left: number; top: number; right: number; bottom: number };
type Shape = { path: string; box: Box };

/**
 * A repeated command may leave out its letter, so these counts tell where its next set of numbers
 * starts.
 */
const argumentCounts: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7, Z: 0 };

const area = ({ left, top, right, bottom }: Box) => (right - left) * (bottom - top);

const isInside = (inner: Box, outer: Box) =>
  inner.left >= outer.left &&
  inner.right <= outer.right &&
  inner.top >= outer.top &&
  inner.bottom <= outer.bottom;

/** The closed subpaths of an SVG path, each with an absolute start, so that it can be drawn alone. */
function outlines(path: string): Shape[] {
  // Numbers need no separator between them: "0-20" gives 0 and -20, "1.5.5" gives 1.5 and .5.
  const tokens = path.match(/[a-z]|-?(?:\d+\.?\d*|\.\d+)/gi) ?? [];
  const shapes: Shape[] = [];
  let [x, y, startX, startY, position] = [0, 0, 0, 0, 0];
  let command = 'M';
  let shape: Shape | undefined;

  const include = (pointX: number, pointY: number) => {
    const box = shape!.box;
    box.left = Math.min(box.left, pointX);
    box.right = Math.max(box.right, pointX);
    box.top = Math.min(box.top, pointY);
    box.bottom = Math.max(box.bottom, pointY);
  };

  while (position < tokens.length) {
    if (/[a-z]/i.test(tokens[position]!)) command = tokens[position++]!;
    const kind = command.toUpperCase();
    const isRelative = command !== kind;
    const values = tokens.slice(position, (position += argumentCounts[kind]!)).map(Number);
    const [originX, originY] = isRelative ? [x, y] : [0, 0];

    if (kind === 'Z') {
      shape!.path += 'z';
      [x, y] = [startX, startY];
    } else if (kind === 'M') {
      [x, y] = [startX, startY] = [originX + values[0]!, originY + values[1]!];
      shape = { path: `M${x} ${y}`, box: { left: x, top: y, right: x, bottom: y } };
      shapes.push(shape);
      command = isRelative ? 'l' : 'L'; // Further coordinate pairs after a "move to" are lines.
    } else {
      // Writes the command again for each set of numbers: "l4 0 0 4" becomes "l4 0l0 4".
      shape!.path += command + values.join(' ');
      if (kind === 'H') x = originX + values[0]!;
      else if (kind === 'V') y = originY + values[0]!;
      else {
        const [endX, endY] = [originX + values.at(-2)!, originY + values.at(-1)!];
        if (kind === 'A') {
          // An arc can bulge beyond its ends, so the box takes in the radii around their middle. A
          // half circle of radius 256 from 256 512 to 256 0 gives 0 0 to 512 512.
          const [middleX, middleY] = [(x + endX) / 2, (y + endY) / 2];
          include(middleX - values[0]!, middleY - values[1]!);
          include(middleX + values[0]!, middleY + values[1]!);
        }
        [x, y] = [endX, endY];
      }
      include(x, y);
    }
  }
  return shapes;
}

/**
 * Splits a single-tone icon into two layers. With several separate shapes, the largest becomes the faint
 * layer; with one, its holes are filled faintly.
 */
export function duotoneLayers(path: string): { faint: string; full: string } {
  // Largest first, so that a shape is already among the parts when the smaller ones inside it are
  // looked up.
  const bySize = outlines(path).sort((a, b) => area(b.box) - area(a.box));
  const parts: { outer: Shape; path: string }[] = [];
  for (const shape of bySize) {
    const around = parts.find(({ outer }) => isInside(shape.box, outer.box));
    if (around) around.path += shape.path;
    else parts.push({ outer: shape, path: shape.path });
  }
  const [largest, ...others] = parts;
  // A path without shapes, such as an empty one, goes into the full layer as it is.
  if (!largest) return { faint: '', full: path };
  if (others.length === 0) return { faint: largest.outer.path, full: path };
  return { faint: largest.path, full: others.map((part) => part.path).join('') };
}
