import type { MapStyleRule, PlacesMapProps } from '../PlacesMap.types';

export interface MapLook {
  land: string;
  water: string;
  border: string;
  text: string;
  textOutline: string;
  hasLabels: boolean;
  hasPlaces: boolean;
}

const photo = {
  land: '#44604A',
  water: '#12304A',
  border: '#FFFFFF73',
  text: '#FFFFFF',
  textOutline: '#16232EB3',
};
const colors = {
  standard: {
    land: '#F4F2EA',
    water: '#A8D4EC',
    border: '#A9A3B5',
    text: '#4A4F57',
    textOutline: '#FFFFFFCC',
  },
  satellite: photo,
  hybrid: photo,
};

/** What the browser's map, which only has land and borders, can follow of a Google Maps style. */
export function getMapLook(mapType: PlacesMapProps['mapType'], rules: readonly MapStyleRule[]): MapLook {
  const find = (
    styler: 'color' | 'visibility',
    featureType?: string,
    ...elementTypes: (string | undefined)[]
  ) =>
    rules
      .findLast(
        (rule) =>
          rule.featureType === featureType &&
          elementTypes.includes(rule.elementType) &&
          rule.stylers.some((item) => item[styler] !== undefined),
      )
      ?.stylers.find((item) => item[styler] !== undefined)?.[styler];
  const base = colors[mapType];
  const land =
    find('color', 'landscape.natural', 'geometry') ?? find('color', undefined, 'geometry') ?? base.land;
  const isWaterHidden = find('visibility', 'water', undefined) === 'off';
  return {
    land,
    water: isWaterHidden ? land : (find('color', 'water', 'geometry', 'geometry.fill') ?? base.water),
    border: find('color', 'administrative', 'geometry.stroke') ?? base.border,
    text: find('color', undefined, 'labels.text.fill') ?? base.text,
    textOutline: find('color', undefined, 'labels.text.stroke') ?? base.textOutline,
    hasLabels: mapType !== 'satellite' && find('visibility', undefined, 'labels') !== 'off',
    hasPlaces: find('visibility', 'poi', undefined) !== 'off',
  };
}
