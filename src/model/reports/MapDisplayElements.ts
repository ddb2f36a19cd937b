/*
 * Defines which map elements can be shown, in which of three states, and the default state of each
 * element for each map type. A setting is found by map type first, then by element:
 * `displayElementsSettings.roadmap.transit` is 0, which `DisplayElementState[0]` turns into 'off'.
 */
import { deepFreeze } from '@/utils/deepFreeze';
import type { MapTypes } from './MapTypes';

export const MapDisplayElements = {
  labels: 'labels',
  terrain: 'terrain',
  highways: 'highways',
  roads: 'roads',
  transit: 'transit',
  poi: 'poi',
  water: 'water',
} as const;

export type MapDisplayElements = (typeof MapDisplayElements)[keyof typeof MapDisplayElements];

// Both map in both directions, like a TypeScript enum.
export const DisplayElementState = {
  off: 0,
  simplified: 1,
  on: 2,
  0: 'off',
  1: 'simplified',
  2: 'on',
} as const;

/**
 * Written out by hand: a type derived from the object's values would also admit the strings 'off',
 * 'simplified' and 'on'.
 */
export type DisplayElementState = 0 | 1 | 2;

/**
 * The same object under a second name, not a copy.
 */
export const DisplayElementsVisibility = DisplayElementState;

export const displayElementsLabels = { 0: 'off', 1: 'simplified', 2: 'on' } as const;

export type DisplayElementsSettings = Record<MapTypes, Record<MapDisplayElements, DisplayElementState>>;

export const displayElementsSettings: DisplayElementsSettings = deepFreeze<DisplayElementsSettings>({
  roadmap: { labels: 1, terrain: 1, highways: 2, roads: 2, transit: 0, poi: 1, water: 2 },
  satellite: { labels: 1, terrain: 1, highways: 2, roads: 0, transit: 0, poi: 0, water: 2 },
  hybrid: { labels: 1, terrain: 1, highways: 2, roads: 2, transit: 0, poi: 0, water: 2 },
  silver: { labels: 2, terrain: 1, highways: 2, roads: 2, transit: 1, poi: 1, water: 2 },
  retro: { labels: 2, terrain: 1, highways: 2, roads: 2, transit: 1, poi: 1, water: 2 },
});
