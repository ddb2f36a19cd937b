import { useCallback, useEffect, useRef, useState } from 'react';
import { quietly } from '@/api/api';
import { MyWorkService } from '@/api/MyWorkService';
import { catchUp } from '@/live/catchUp';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { useMissedChanges } from '@/live/useMissedChanges';
import { WebsocketType } from '@/live/WebSocketMessage';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { useStores } from '@/stores/useStores';
import { isInTurn } from '@/utils/inTurn';
import { settingsKey } from './changeMyWorkSettings';

function loadLists() {
  return Promise.all([
    MyWorkService.getMyWork(quietly),
    MyWorkService.getClosedAssignments(quietly),
    MyWorkService.getSettings(quietly),
  ]);
}

/** The returned function runs one load at a time; changes that are announced during a load are loaded after it. */
function createLoader() {
  const { myWorkRecordsStore, myWorkSettingsStore } = getStores();
  let running: Promise<void> | undefined;

  const load = async () => {
    do {
      myWorkRecordsStore.setMyWorkNeedUpdate(false);
      const heldSettings = myWorkSettingsStore.myWorkSettings;
      const areBeingChanged = isInTurn(...Object.values(MyWorkAssignment).map(settingsKey));
      await loadBeneathPushes([WebsocketType.myWork], loadLists, ([open, closed, settings]) => {
        myWorkRecordsStore.setMyWorkRecords([...open, ...closed]);
        // Their answer may be older than what the member has changed.
        if (myWorkSettingsStore.myWorkSettings === heldSettings && !areBeingChanged) {
          myWorkSettingsStore.updateMyWorkSettings(settings);
        }
      });
    } while (myWorkRecordsStore.isMyWorkNeedUpdate);
  };
  return () => (running ??= load().finally(() => (running = undefined)));
}

/**
 * Loads the items and settings of My Work, and again when the platform announces changes. The items stay until the new
 * ones are there.
 */
export function useLoadMyWork() {
  const { myWorkRecordsStore, solutionTemplateStore } = useStores();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [load] = useState(() => {
    const loadLatest = createLoader();
    return () => loadLatest().then(() => setState('loaded'));
  });
  const isMounted = useRef(true);

  const start = useCallback(() => {
    load().catch((error: unknown) => {
      void ErrorReportingService.captureException(error);
      setState('failed');
    });
  }, [load]);
  useEffect(() => {
    isMounted.current = true;
    start();
    return () => {
      isMounted.current = false;
    };
  }, [start]);

  // During a template preview, requests go to the template's workspace.
  const canLoad = solutionTemplateStore.solutionTemplateId === '';
  const isStale = myWorkRecordsStore.isMyWorkNeedUpdate;
  useEffect(() => {
    if (isStale && canLoad) void catchUp(load, () => isMounted.current);
  }, [isStale, canLoad, load]);

  useMissedChanges(async () => {
    // A load that began before the connection was lost does not count.
    myWorkRecordsStore.setMyWorkNeedUpdate(true);
    if (canLoad) await load();
  });

  return {
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    retry() {
      setState('loading');
      start();
    },
  };
}
