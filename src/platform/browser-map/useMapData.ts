import { useEffect, useState } from 'react';
import { settings } from '../settings';
import type { Outlines } from './outlines';

export interface Place {
  place_id: string;
  name: string;
  latitude: number;
  longitude: number;
}

let outlinesLoad: Promise<Outlines> | undefined;
let placesLoad: Promise<Place[]> | undefined;

async function fetchPlaces(): Promise<Place[]> {
  const answer = await fetch(settings.MAP_PLACES_URL);
  return answer.ok ? ((await answer.json()) as Place[]) : [];
}

/** The outlines of the countries and the points of interest; both are loaded with the first map. */
export function useMapData() {
  const [outlines, setOutlines] = useState<Outlines>();
  const [places, setPlaces] = useState<readonly Place[]>([]);
  useEffect(() => {
    let isShown = true;
    // The map works without them, and the next one tries again.
    outlinesLoad ??= import('./outlines').then(({ createOutlines }) => createOutlines());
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
