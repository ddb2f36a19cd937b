// Without this, the type checker infers the type of every coordinate in the file.
declare module 'world-atlas/countries-50m.json' {
  import type { feature } from 'topojson-client';

  type Arguments = Parameters<typeof feature<{ name: string }>>;
  type Countries = Extract<Arguments[1], { type: 'GeometryCollection' }>;

  const world: Arguments[0] & { objects: { countries: Countries } };
  export default world;
}
