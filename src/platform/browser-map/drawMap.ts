import type { MapLook } from './getMapLook';
import { type Camera, eastwards, type Size, worldWidth } from './mercator';
import type { Outlines } from './outlines';

const FONT = '12px SFProText-Medium, sans-serif';
const LINE_HEIGHT = 16;
/** The least distance between two names. */
const GAP = 8;

/** Draws land, borders and the names of countries. `units` is the size of the world in the outlines' paths. */
export function drawMap(
  canvas: HTMLCanvasElement,
  { land, borders, names }: Outlines,
  units: number,
  look: MapLook,
  camera: Camera,
  { width, height }: Size,
) {
  const context = canvas.getContext('2d');
  if (!context) return;
  const density = window.devicePixelRatio || 1;
  canvas.width = Math.round(width * density);
  canvas.height = Math.round(height * density);
  context.fillStyle = look.water;
  context.fillRect(0, 0, canvas.width, canvas.height);

  const world = worldWidth(camera.zoom);
  const scale = (world / units) * density;
  const [halfWidth, halfHeight] = [width / world / 2, height / world / 2];
  context.fillStyle = look.land;
  context.strokeStyle = look.border;
  context.lineWidth = density / scale;
  context.lineJoin = 'round';
  // The world repeats to the east and west. Some countries reach beyond its eastern edge, others beyond its western one.
  const lastCopy = Math.ceil(camera.x + halfWidth);
  for (let copy = Math.floor(camera.x - halfWidth) - 1; copy <= lastCopy; copy++) {
    const left = camera.x - halfWidth - copy;
    const top = camera.y - halfHeight;
    context.setTransform(scale, 0, 0, scale, -left * world * density, -top * world * density);
    const isVisible = (shape: Outlines['land'][number]) =>
      shape.right > left &&
      shape.left < left + halfWidth * 2 &&
      shape.bottom > top &&
      shape.top < top + halfHeight * 2;
    for (const shape of land) if (isVisible(shape)) context.fill(shape.path, 'evenodd');
    for (const shape of borders) if (isVisible(shape)) context.stroke(shape.path);
  }

  if (!look.hasLabels) return;
  context.setTransform(density, 0, 0, density, 0, 0);
  context.font = FONT;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = look.text;
  context.strokeStyle = look.textOutline;
  context.lineWidth = 3;
  const drawn: { x: number; y: number; half: number }[] = [];
  for (const country of names) {
    const x = width / 2 + eastwards(camera.x, country.x) * world;
    const y = height / 2 + (country.y - camera.y) * world;
    const half = context.measureText(country.name).width / 2;
    const fits = half * 2 < country.width * world && x > -half && x < width + half && y > 0 && y < height;
    const isFree = drawn.every(
      (other) => Math.abs(other.y - y) > LINE_HEIGHT || Math.abs(other.x - x) > other.half + half + GAP,
    );
    if (!fits || !isFree) continue;
    context.strokeText(country.name, x, y);
    context.fillText(country.name, x, y);
    drawn.push({ x, y, half });
  }
}
