/*
 * Tests how stored map settings become usable values: the radius in metres, the defaults for
 * missing members, and the style rules. The stored examples mix absent members, null and empty
 * strings with real values, since the first three must all lead to the default and the last must
 * be kept.
 */
import { describe, expect, test } from 'vitest';
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import { displayElementsSettings } from '@/model/reports/MapDisplayElements';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getLocationRadius } from './getLocationRadius';
import { getMapSettings } from './getMapSettings';
import { customMapTypes, getMapStyles } from './mapStyles';

const { miles, feets, kilometers, meters } = LocationRadiusMeasureUnit;

// The expected values are rounded: 1000 / 3.281 is 304.78513…, so the comparison below looks at
// two decimals only.
test.each([
  [true, miles, 2, 3218.688],
  [true, feets, 1000, 304.785],
  [true, kilometers, 1.5, 1500],
  [true, meters, 20, 20],
  [true, miles, 25_000, 40_225_000],
  [true, miles, null, 0],
  [false, miles, 2, 0],
])('the radius is enabled: %s, %s %s', (enabled, measureUnit, value, expected) => {
  expect(getLocationRadius({ enabled, measureUnit, meters: value })).toBeCloseTo(expected, 2);
});

describe('map settings', () => {
  test('what is missing has its default', () => {
    // `iconType`, `measureUnit` and `labels` are present but empty; spreading them unfiltered
    // would overwrite their defaults.
    const settings = {
      locationMarker: { iconColor: '#123456', iconType: '' },
      locationRadius: { measureUnit: null, meters: 2 },
      displayElements: { roadmap: { labels: null, water: 0 } },
    };
    const stored = { map_state: { settings } } as unknown as ReportModel;
    const complete = getMapSettings(stored);
    expect(complete.locationMarker).toEqual({ iconColor: '#123456', iconType: 'pin', iconSizeType: 'm' });
    // Only `meters` comes from the report. The unit falls back from null, and `enabled` was never
    // stored.
    expect(complete.locationRadius).toEqual({ enabled: false, measureUnit: 'miles', meters: 2 });
    expect(complete.displayElements.roadmap).toEqual({ ...displayElementsSettings.roadmap, water: 0 });
    expect(complete.displayElements.retro).toEqual(displayElementsSettings.retro);
    // Here even `settings` is absent, so every part has to come from the initial map state.
    expect(getMapSettings({ map_state: {} }).mapTypeId).toBe('roadmap');
  });

  test('the map style has the colours of the map type, then the visibility of its features', () => {
    expect(customMapTypes.roadmap).toEqual([]);
    // The second colour row holds `off` for silver, which turns into a visibility instead of a
    // colour.
    expect(customMapTypes.silver[1]).toEqual({
      elementType: 'labels.icon',
      stylers: [{ visibility: 'off' }],
    });
    expect(customMapTypes.retro[0]).toEqual({ elementType: 'geometry', stylers: [{ color: '#ebe3cd' }] });
    const styles = getMapStyles('satellite', displayElementsSettings);
    expect(styles).toHaveLength(8);
    expect(styles[0]).toEqual({ elementType: 'labels', stylers: [{ visibility: 'simplified' }] });
    expect(styles[4]).toEqual({ featureType: 'road.local', stylers: [{ visibility: 'off' }] });
  });
});
