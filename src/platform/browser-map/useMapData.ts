import { useEffect, useState } from 'react';
import { settings } from '../settings';
import type * as OutlinesModule from './outlines';

export interface Place {
  place_id: string;
  name: string;
  latitude: number;
  longitude: number;
}

let outlinesLoad: Promise<typeof OutlinesModule> | undefined;
let placesLoad: Promise<Place[]> | undefined;

async function fetchPlaces(): Promise<Place[]> {
  const answer = await fetch(settings.MAP_PLACES_URL);
  return answer.ok ? ((await answer.json()) as Place[]) : [];
}

/** The outlines of the countries and the points of interest; both are loaded with the first map. */
export function useMapData() {
  const [outlines, setOutlines] = useState<typeof OutlinesModule>();
  const [places, setPlaces] = useState<readonly Place[]>([]);
  useEffect(() => {
    let isShown = true;
    // The map works without them, and the next one tries again.
    outlinesLoad ??= import('./outlines');
    outlinesLoad.then(
      (loaded) => isShown && setOutlines(loaded),
      () => (outlinesLoad = undefined),
    );
    placesLoad ??= fetchPlaces();
    placesLoad.then(
      (loaded) => isShown && setPlaces(loaded),
      () => (placesLoad = undefined),
    );
    return () => {
      isShown = false;
    };
  }, []);
  return { outlines, places };
}
