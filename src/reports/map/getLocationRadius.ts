/*
 * Converts a radius and its unit into metres for the map, with an upper limit; a radius that is
 * off or not a number becomes 0.
 */
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import type { LocationRadius } from '@/model/reports/ReportModel';

const MAX_METERS = 40_225_000;

export function getMetersFromRadiusUnit(unit: LocationRadiusMeasureUnit, value: number): number {
  const meters = {
    [LocationRadiusMeasureUnit.miles]: value * 1609.344,
    [LocationRadiusMeasureUnit.feets]: value / 3.281,
    [LocationRadiusMeasureUnit.kilometers]: value * 1000,
    [LocationRadiusMeasureUnit.meters]: value,
  }[unit];
  // An unknown unit leaves the value unconverted. 25,000 miles would be 40,233,600 metres and are
  // cut to 40,225,000.
  return Math.min(meters ?? value, MAX_METERS);
}

/** The radius of the circles around locations, in metres. */
export function getLocationRadius({ enabled, measureUnit, meters }: LocationRadius): number {
  const distance = Number(meters);
  return enabled && !Number.isNaN(distance) ? getMetersFromRadiusUnit(measureUnit, distance) : 0;
}
