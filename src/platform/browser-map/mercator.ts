import type { MapPoint, MapRegion } from '../PlacesMap.types';

/** The width of the whole world at zoom 0. */
const TILE = 256;
/** The web Mercator projection ends here, so that the world is a square. */
const HIGHEST_LATITUDE = 85.05113;
const EQUATOR_METERS = 40_075_016.686;
const HIGHEST_ZOOM = 18;
const DATE_LINE_BONUS = 1.5;

/** A position on the projected world, from 0 to 1: x eastwards from the date line, y southwards. */
export interface WorldPoint {
  x: number;
  y: number;
}

/** What is in the middle of the map, and how large. */
export interface Camera extends WorldPoint {
  zoom: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A position on the screen, in pixels from the map's top left corner. */
export interface Pixel {
  x: number;
  y: number;
}

export function toWorld({ latitude, longitude }: MapPoint): WorldPoint {
  const clamped = Math.max(-HIGHEST_LATITUDE, Math.min(HIGHEST_LATITUDE, latitude));
  const sine = Math.sin((clamped * Math.PI) / 180);
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

const wrap = (x: number) => ((x % 1) + 1) % 1;

export function toPoint({ x, y }: WorldPoint): MapPoint {
  const latitude = (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI;
  return { latitude, longitude: wrap(x) * 360 - 180 };
}

/** The width of the whole world on the screen. */
export const worldWidth = (zoom: number) => TILE * 2 ** zoom;

const zoomOf = (width: number) => Math.log2(width / TILE);

/** The distance eastwards, the shorter way around the world. */
export function eastwards(from: number, to: number): number {
  const distance = wrap(to - from);
  return distance > 0.5 ? distance - 1 : distance;
}

/** A length on the screen; Mercator stretches it towards the poles. */
export function toPixels(meters: number, latitude: number, zoom: number): number {
  const stretch = Math.cos((Math.min(Math.abs(latitude), HIGHEST_LATITUDE) * Math.PI) / 180);
  return (meters * worldWidth(zoom)) / (EQUATOR_METERS * stretch);
}

export function toRegion({ x, y, zoom }: Camera, { width, height }: Size): MapRegion {
  const world = worldWidth(zoom);
  const latitudeAt = (edge: number) => toPoint({ x, y: Math.max(0, Math.min(1, edge)) }).latitude;
  return {
    ...toPoint({ x, y }),
    latitudeDelta: latitudeAt(y - height / world / 2) - latitudeAt(y + height / world / 2),
    longitudeDelta: Math.min(360, (width / world) * 360),
  };
}

/** Keeps the map filled: the world repeats eastwards, but ends at the poles. */
export function keepInside({ x, y, zoom }: Camera, { width, height }: Size): Camera {
  const lowest = zoomOf(Math.min(width, height));
  const allowed = Math.max(lowest, Math.min(HIGHEST_ZOOM, zoom));
  const half = Math.min(0.5, height / worldWidth(allowed) / 2);
  return { x: wrap(x), y: Math.max(half, Math.min(1 - half, y)), zoom: allowed };
}

/** The camera that shows the whole region as large as possible. */
export function toCamera(region: MapRegion, size: Size, highestZoom = HIGHEST_ZOOM): Camera {
  const { latitude, latitudeDelta, longitude, longitudeDelta } = region;
  const { x, y: top } = toWorld({ latitude: latitude + latitudeDelta / 2, longitude });
  const { y: bottom } = toWorld({ latitude: latitude - latitudeDelta / 2, longitude });
  const scale = Math.min((size.width * 360) / longitudeDelta, size.height / (bottom - top));
  return keepInside({ x, y: (top + bottom) / 2, zoom: Math.min(highestZoom, zoomOf(scale)) }, size);
}

/** Moves what is under one pixel to another one, and enlarges the map around it. */
export function dragCamera(camera: Camera, size: Size, from: Pixel, to: Pixel, zoomBy = 0): Camera {
  const { zoom } = keepInside({ ...camera, zoom: camera.zoom + zoomBy }, size);
  const [before, after] = [worldWidth(camera.zoom), worldWidth(zoom)];
  const move = (start: number, end: number, middle: number) =>
    (start - middle) / before - (end - middle) / after;
  return keepInside(
    {
      x: camera.x + move(from.x, to.x, size.width / 2),
      y: camera.y + move(from.y, to.y, size.height / 2),
      zoom,
    },
    size,
  );
}

/** The camera that shows all points as large as possible. */
export function fitCamera(points: readonly MapPoint[], { width, height }: Size, highestZoom: number): Camera {
  const places = points.map(toWorld);
  const columns = places.map(({ x }) => wrap(x)).sort((a, b) => a - b);
  const rows = places.map(({ y }) => y).sort((a, b) => a - b);
  // Leave out the widest gap between the points. That of the usual map, at the date line, is preferred.
  let start = columns[0]!;
  let widest = start + 1 - columns.at(-1)!;
  for (const [index, x] of columns.entries()) {
    const gap = x - (columns[index - 1] ?? x);
    if (gap > widest * (start === columns[0] ? DATE_LINE_BONUS : 1)) [start, widest] = [x, gap];
  }
  const span = 1 - widest;
  const [top, bottom] = [rows[0]!, rows.at(-1)!];
  const zoom = Math.min(highestZoom, zoomOf(width / span), zoomOf(height / (bottom - top)));
  return { x: wrap(start + span / 2), y: (top + bottom) / 2, zoom };
}
