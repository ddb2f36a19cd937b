import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AddressService } from '@/api/AddressService';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import type { MapPoint } from '@/platform/PlacesMap.types';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { getPoint } from './locateRecords';
import type { PointOfInterest } from './PoiPreview';
import { useHideApplications } from './useHideApplications';

/** A record, a place of the map itself, or neither while the place is being looked up. */
interface Selection {
  recordId?: string;
  poi?: PointOfInterest;
}

/** What is selected on the map. The solution screen can ask for a record by its route parameter `location`. */
export function useMapSelection(moveTo: (point: MapPoint) => void) {
  const [selection, setSelection] = useState<Selection>();
  const presses = useRef(0);
  useHideApplications(selection !== undefined);

  const selectRecord = useCallback(
    (recordId: string, point: MapPoint) => {
      presses.current++;
      moveTo(point);
      setSelection({ recordId });
    },
    [moveTo],
  );

  const clear = useCallback(() => {
    presses.current++;
    setSelection(undefined);
  }, []);

  const selectPlace = useCallback(async (placeId: string, location: MapPoint) => {
    const press = ++presses.current;
    setSelection((last) => last && {});
    const result = (await AddressService.getDetails(placeId))?.result;
    // The member has pressed something else in the meantime.
    if (press !== presses.current) return;
    const { name = '', formatted_address = '' } = result ?? {};
    setSelection(result && { poi: { title: name, address: formatted_address, location } });
  }, []);

  const setParams = useSetParams('SolutionView');
  const { isScreenMode } = useCurrentSolution();
  const { location } = useParams('SolutionView');
  useEffect(() => {
    if (!isScreenMode || !location?.record_id) return;
    const point = getPoint(location);
    // The request comes from another screen.
    // oxlint-disable-next-line react/set-state-in-effect
    if (point) selectRecord(location.record_id, point);
    // An address without coordinates is nowhere on the map; what was selected before is another record.
    else clear();
    setParams({ location: undefined });
  }, [setParams, isScreenMode, location, selectRecord, clear]);

  return useMemo(
    () => ({ ...selection, selectRecord, selectPlace, clear }),
    [selection, selectRecord, selectPlace, clear],
  );
}
