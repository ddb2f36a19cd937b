import { MapTypes } from '@/model/reports/MapTypes';
import type { MapSettings, ReportModel } from '@/model/reports/ReportModel';
import { createInitialMapState } from '@/report-engine/createReportTemplate';

/** Fills in the defaults for values that are missing, null or an empty string. */
function complete<Values extends object>(
  defaults: Values,
  stored: Partial<Values> | null | undefined,
): Values {
  const values = Object.entries(stored ?? {}).filter(([, value]) => value !== null && value !== '');
  return { ...defaults, ...Object.fromEntries(values) };
}

/** The map settings of a report. Reports of widgets and of other clients may lack any part: it has its default. */
export function getMapSettings({ map_state: stored }: Pick<ReportModel, 'map_state'>): MapSettings {
  const defaults = createInitialMapState().settings;
  const { mapTypeId, locationMarker, locationRadius, displayElements }: Partial<MapSettings> =
    stored?.settings ?? {};
  const mapTypes = Object.entries(defaults.displayElements);
  return {
    mapTypeId: mapTypeId ?? defaults.mapTypeId,
    locationMarker: complete(defaults.locationMarker, locationMarker),
    locationRadius: complete(defaults.locationRadius, locationRadius),
    displayElements: Object.fromEntries(
      mapTypes.map(([mapType, elements]) => [
        mapType,
        complete(elements, displayElements?.[mapType as keyof typeof displayElements]),
      ]),
    ) as MapSettings['displayElements'],
  };
}

/** How strongly the current kind of map shows its features; a kind that is unknown here counts as a road map. */
export function getDisplayElements(report: Pick<ReportModel, 'map_state'>) {
  const { displayElements, mapTypeId } = getMapSettings(report);
  return displayElements[mapTypeId] ?? displayElements[MapTypes.roadmap];
}
