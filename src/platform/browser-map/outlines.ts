import type { MultiPolygon, Polygon, Position } from 'geojson';
import { feature, mesh } from 'topojson-client';
import world from 'world-atlas/countries-50m.json';
import { eastwards, toWorld, type WorldPoint } from './mercator';

const PATH_UNITS = 4096;

export interface Shape {
  /** The country; empty for borders. */
  name: string;
  path: Path2D;
  left: number;
  right: number;
  top: number;
  bottom: number;
}

interface CountryName {
  name: string;
  x: number;
  y: number;
  /** The width of the country's largest part. */
  width: number;
}

export interface Outlines {
  /** The size of the world in the paths. */
  units: number;
  land: Shape[];
  borders: Shape[];
  /** The largest countries come first. */
  names: CountryName[];
}

/** Projects a line. Where it crosses the date line, it goes on beyond the edge of the world. */
function project(positions: readonly Position[]): WorldPoint[] {
  let last: number | undefined;
  return positions.map(([longitude = 0, latitude = 0]) => {
    const { x, y } = toWorld({ latitude, longitude });
    last = last === undefined ? x : last + eastwards(last, x);
    return { x: last, y };
  });
}

function toRing(positions: readonly Position[]): WorldPoint[] {
  const ring = project(positions);
  const [first, last] = [ring[0]!, ring.at(-1)!];
  // The coast of Antarctica goes around the world, so its ring must be closed at the pole.
  const isAroundPole = Math.abs(first.x - last.x) > 0.5;
  return isAroundPole ? [...ring, { x: last.x, y: 1 }, { x: first.x, y: 1 }] : ring;
}

function toShape(lines: readonly WorldPoint[][], name = ''): Shape {
  const shape = { name, path: new Path2D(), left: Infinity, right: -Infinity, top: 1, bottom: 0 };
  for (const points of lines) {
    for (const [index, { x, y }] of points.entries()) {
      shape.left = Math.min(shape.left, x);
      shape.right = Math.max(shape.right, x);
      shape.top = Math.min(shape.top, y);
      shape.bottom = Math.max(shape.bottom, y);
      if (index === 0) shape.path.moveTo(x * PATH_UNITS, y * PATH_UNITS);
      else shape.path.lineTo(x * PATH_UNITS, y * PATH_UNITS);
    }
  }
  return shape;
}

/** The centre of gravity of a ring. */
function toCentre(ring: readonly WorldPoint[]): WorldPoint {
  let [area, sumX, sumY] = [0, 0, 0];
  let before = ring[0]!;
  for (const next of ring) {
    const part = before.x * next.y - next.x * before.y;
    area += part;
    sumX += (before.x + next.x) * part;
    sumY += (before.y + next.y) * part;
    before = next;
  }
  return { x: sumX / area / 3, y: sumY / area / 3 };
}

/** Names countries in the language of the page: the outlines have English names, and the numbers of most countries. */
function createNaming(): (id: unknown, name: string) => string {
  const language = document.documentElement.lang || 'en';
  if (language.startsWith('en')) return (_id, name) => name;
  const regions = new Intl.DisplayNames(language, { type: 'region' });
  return (id, name) => {
    const { region } = new Intl.Locale(`und${id ? `-${String(id)}` : ''}`);
    return (region && regions.of(region)) ?? name;
  };
}

const areaOf = ({ left, right, top, bottom }: Shape) => (right - left) * (bottom - top);

/** How long the page may be blocked at a time, in milliseconds. */
const SLICE = 8;

/** The countries of the world at a scale of 1:50 million. This module is large: load it with the first map. */
export async function createOutlines(): Promise<Outlines> {
  const { countries } = world.objects;
  const land: Shape[] = [];
  const names: (CountryName & { area: number })[] = [];
  let start = performance.now();
  const nameOf = createNaming();
  for (const { id, geometry, properties } of feature(world, countries).features) {
    const name = nameOf(id, properties.name);
    if (performance.now() - start > SLICE) {
      await new Promise((resolve) => setTimeout(resolve));
      start = performance.now();
    }
    const { type, coordinates } = geometry as Polygon | MultiPolygon;
    const polygons = type === 'Polygon' ? [coordinates] : coordinates;
    const parts = polygons.map((positions) => {
      const rings = positions.map(toRing);
      return { rings, shape: toShape(rings, name) };
    });
    const largest = parts.reduce((one, other) => (areaOf(other.shape) > areaOf(one.shape) ? other : one));
    land.push(...parts.map(({ shape }) => shape));
    names.push({
      ...toCentre(largest.rings[0]!),
      name,
      width: largest.shape.right - largest.shape.left,
      area: areaOf(largest.shape),
    });
  }
  const borders = mesh(world, countries, (one, other) => one !== other).coordinates;
  return {
    units: PATH_UNITS,
    land,
    borders: borders.map((line) => toShape([project(line)])),
    names: names.sort((one, other) => other.area - one.area),
  };
}
