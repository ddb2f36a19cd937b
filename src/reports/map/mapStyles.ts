/*
 * Builds the style rules of the map from two tables. One holds the colours of the retro and silver
 * map types and is turned into rules once, when the module loads. The other connects the display
 * elements of a report to map features, and is read on each call, since their visibility depends
 * on the settings. Both go through `toRule`, so that their rules have the same form.
 */
import { displayElementsLabels, type MapDisplayElements } from '@/model/reports/MapDisplayElements';
import { MapTypes } from '@/model/reports/MapTypes';
import type { MapSettings } from '@/model/reports/ReportModel';
import type { MapStyleRule } from '@/platform/PlacesMap.types';

/**
 * The position decides the map type: `retro` is at index 2 and `silver` at index 3. Undefined
 * means that the type has no rule for this row, and `off` hides the element instead of colouring
 * it.
 */
type ColorRow = [featureType: string | undefined, elementType: string, retro?: string, silver?: string];

const colorRows: readonly ColorRow[] = [
  [undefined, 'geometry', '#ebe3cd', '#f5f5f5'],
  [undefined, 'labels.icon', undefined, 'off'],
  [undefined, 'labels.text.fill', '#523735', '#616161'],
  [undefined, 'labels.text.stroke', '#f5f1e6', '#f5f5f5'],
  ['administrative', 'geometry.stroke', '#c9b2a6'],
  ['administrative.land_parcel', 'geometry.stroke', '#dcd2be'],
  ['administrative.land_parcel', 'labels.text.fill', '#ae9e90', '#bdbdbd'],
  ['landscape.natural', 'geometry', '#dfd2ae'],
  ['poi', 'geometry', '#dfd2ae', '#eeeeee'],
  ['poi', 'labels.text.fill', '#93817c', '#757575'],
  ['poi.park', 'geometry.fill', '#a5b076'],
  ['poi.park', 'geometry', undefined, '#e5e5e5'],
  ['poi.park', 'labels.text.fill', '#447530', '#9e9e9e'],
  ['road', 'geometry', '#f5f1e6', '#ffffff'],
  ['road.arterial', 'geometry', '#fdfcf8'],
  ['road.arterial', 'labels.text.fill', undefined, '#757575'],
  ['road.highway', 'geometry', '#f8c967', '#dadada'],
  ['road.highway', 'geometry.stroke', '#e9bc62'],
  ['road.highway', 'labels.text.fill', undefined, '#616161'],
  ['road.highway.controlled_access', 'geometry', '#e98d58'],
  ['road.highway.controlled_access', 'geometry.stroke', '#db8555'],
  ['road.local', 'labels.text.fill', '#806b63', '#9e9e9e'],
  ['transit.line', 'geometry', '#dfd2ae', '#e5e5e5'],
  ['transit.line', 'labels.text.fill', '#8f7d77'],
  ['transit.line', 'labels.text.stroke', '#ebe3cd'],
  ['transit.station', 'geometry', '#dfd2ae', '#eeeeee'],
  ['water', 'geometry.fill', '#b9d3c2'],
  ['water', 'geometry', undefined, '#c9c9c9'],
  ['water', 'labels.text.fill', '#92998d', '#9e9e9e'],
];

/** Without `featureType`, a rule applies to all features. */
function toRule(
  featureType: string | undefined,
  elementType: string | undefined,
  styler: MapStyleRule['stylers'][number],
): MapStyleRule {
  // The spreads leave out a missing key altogether, rather than setting it to undefined.
  return { ...(featureType && { featureType }), ...(elementType && { elementType }), stylers: [styler] };
}

const toRules = (getValue: (row: ColorRow) => string | undefined) =>
  colorRows.flatMap((row) => {
    const value = getValue(row);
    // Skipped rows shift the ones after them: the second row has no retro value, so `retro[1]` is
    // the rule for `labels.text.fill` from the third.
    if (!value) return [];
    return [toRule(row[0], row[1], value === 'off' ? { visibility: value } : { color: value })];
  });

/** The colours of the map types that are not the map service's own. */
export const customMapTypes: Readonly<Record<MapTypes, readonly MapStyleRule[]>> = {
  roadmap: [],
  satellite: [],
  hybrid: [],
  silver: toRules((row) => row[3]),
  retro: toRules((row) => row[2]),
};

/**
 * The order here is the order of the rules. An element may appear more than once, as `roads` does,
 * and then one setting controls several features.
 */
const features: readonly [
  element: MapDisplayElements,
  featureType: string | undefined,
  elementType?: string,
][] = [
  ['labels', undefined, 'labels'],
  ['terrain', 'landscape.natural.terrain'],
  ['highways', 'road.highway.controlled_access'],
  ['roads', 'road.arterial'],
  ['roads', 'road.local'],
  ['transit', 'transit'],
  ['poi', 'poi'],
  ['water', 'water'],
];

/** How strongly the map shows its features. */
export function getMapStyles(
  mapTypeId: MapTypes,
  displayElements: MapSettings['displayElements'],
): MapStyleRule[] {
  // A map type without display elements of its own uses those of the road map.
  const states = displayElements[mapTypeId] ?? displayElements[MapTypes.roadmap];
  // The stored state is a key of `displayElementsLabels`, which holds the word for the visibility.
  return features.map(([element, featureType, elementType]) =>
    toRule(featureType, elementType, { visibility: displayElementsLabels[states[element]] }),
  );
}
