export interface Point {
  x: number;
  y: number;
}

export type Stroke = readonly Point[];

/** The SVG path through the points, with rounded corners. A dot is a line of zero length. */
export function getPath(stroke: Stroke): string {
  const [first, ...others] = stroke;
  if (!first) return '';
  if (others.length === 0) return `M${first.x} ${first.y}h0.1`;
  const curves = others.map((point, index) => {
    const next = others[index + 1] ?? point;
    return `Q${point.x} ${point.y} ${(point.x + next.x) / 2} ${(point.y + next.y) / 2}`;
  });
  return `M${first.x} ${first.y}${curves.join('')}`;
}

/** The bounding box of the drawing, including the line width. */
export function getBounds(strokes: readonly Stroke[], margin: number) {
  const points = strokes.flat();
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  const x = Math.min(...xs) - margin;
  const y = Math.min(...ys) - margin;
  return { x, y, width: Math.max(...xs) + margin - x, height: Math.max(...ys) + margin - y };
}
