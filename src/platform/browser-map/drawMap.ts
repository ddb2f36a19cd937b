import type { MapLook } from './getMapLook';
import { type Camera, eastwards, type Size, worldWidth } from './mercator';
import type { Outlines, Shape } from './outlines';

const FONT = '12px SFProText-Medium, sans-serif';
const LINE_HEIGHT = 16;
/** The least distance between two names. */
const GAP = 8;
/** How far apart the name of a country is repeated when its middle is out of view. */
const REPEAT = 400;

type Context = CanvasRenderingContext2D;

/** Draws land, borders and the names of countries. */
export function drawMap(
  canvas: HTMLCanvasElement,
  outlines: Outlines,
  look: MapLook,
  camera: Camera,
  size: Size,
) {
  const context = canvas.getContext('2d');
  if (!context) return;
  const density = window.devicePixelRatio || 1;
  canvas.width = Math.round(size.width * density);
  canvas.height = Math.round(size.height * density);
  context.fillStyle = look.water;
  context.fillRect(0, 0, canvas.width, canvas.height);
  drawLand(context, outlines, look, camera, size, density);
  if (look.hasLabels) drawNames(context, outlines, look, camera, size, density);
}

function drawLand(
  context: Context,
  { land, borders, units }: Outlines,
  look: MapLook,
  camera: Camera,
  { width, height }: Size,
  density: number,
) {
  const world = worldWidth(camera.zoom);
  const scale = (world / units) * density;
  const [halfWidth, halfHeight] = [width / world / 2, height / world / 2];
  context.fillStyle = look.land;
  context.strokeStyle = look.border;
  context.lineWidth = density / scale;
  context.lineJoin = 'round';
  // The world repeats to the east and west, and some countries reach beyond its edges.
  const lastCopy = Math.ceil(camera.x + halfWidth);
  for (let copy = Math.floor(camera.x - halfWidth) - 1; copy <= lastCopy; copy++) {
    const left = camera.x - halfWidth - copy;
    const top = camera.y - halfHeight;
    context.setTransform(scale, 0, 0, scale, -left * world * density, -top * world * density);
    const isVisible = (shape: Shape) =>
      shape.right > left &&
      shape.left < left + halfWidth * 2 &&
      shape.bottom > top &&
      shape.top < top + halfHeight * 2;
    for (const shape of land) if (isVisible(shape)) context.fill(shape.path, 'evenodd');
    for (const shape of borders) if (isVisible(shape)) context.stroke(shape.path);
  }
}

function drawNames(
  context: Context,
  { land, names, units }: Outlines,
  look: MapLook,
  camera: Camera,
  { width, height }: Size,
  density: number,
) {
  const world = worldWidth(camera.zoom);
  context.font = FONT;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = look.text;
  context.strokeStyle = look.textOutline;
  context.lineWidth = 3;

  const drawn: { name: string; x: number; y: number; half: number }[] = [];
  const draw = (name: string, x: number, y: number, room = Infinity) => {
    const half = context.measureText(name).width / 2;
    if (half * 2 > room || x < -half || x > width + half || y < 0 || y > height) return;
    const isFree = drawn.every(
      (other) => Math.abs(other.y - y) > LINE_HEIGHT || Math.abs(other.x - x) > other.half + half + GAP,
    );
    if (!isFree) return;
    context.strokeText(name, x, y);
    context.fillText(name, x, y);
    drawn.push({ name, x, y, half });
  };

  context.setTransform(density, 0, 0, density, 0, 0);
  for (const { name, x, y, width: countryWidth } of names) {
    const left = width / 2 + eastwards(camera.x, x) * world;
    draw(name, left, height / 2 + (y - camera.y) * world, countryWidth * world);
  }

  // Close up, a whole country may surround the view.
  const named = new Set(drawn.map(({ name }) => name));
  const step = REPEAT / worldWidth(Math.floor(camera.zoom));
  const [halfWidth, halfHeight] = [width / world / 2, height / world / 2];
  for (let x = Math.ceil((camera.x - halfWidth) / step) * step; x < camera.x + halfWidth; x += step) {
    for (let y = Math.ceil((camera.y - halfHeight) / step) * step; y < camera.y + halfHeight; y += step) {
      context.setTransform(1, 0, 0, 1, 0, 0);
      const country = land.find(
        ({ path, left, right, top, bottom }) =>
          x > left &&
          x < right &&
          y > top &&
          y < bottom &&
          context.isPointInPath(path, x * units, y * units, 'evenodd'),
      );
      context.setTransform(density, 0, 0, density, 0, 0);
      if (country && !named.has(country.name)) {
        draw(country.name, width / 2 + (x - camera.x) * world, height / 2 + (y - camera.y) * world);
      }
    }
  }
}
