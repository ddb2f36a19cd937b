/*
 * Joins three sources into the data of a record screen: the route parameters, the entry that
 * `recordStore` keeps under the route's `modalKey`, and `useCurrentSolution`. Without an entry,
 * the result follows the current solution and application and has fixed values for the rest.
 * Values that can change are getters, so a MobX observer depends on what it reads; spreading the
 * result would read them all at once.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Colors } from '@/model/colors/Colors';
import { initialRecordModalData, type RecordEditModal } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { deriveValue } from './deriveValue';
import { useCurrentSolution } from './useCurrentSolution';
import { useStores } from './useStores';

/** The route parameters of a record screen. */
export interface RecordRouteParams {
  modalKey?: string;
  solution?: SolutionModel;
  applicationId?: string;
  linkedApplicationId?: string;
  /** Undefined for a new record. */
  currentRecord?: RecordModel;
}

export interface RecordScreenData {
  primaryColor: string;
  /** Undefined on record screens. */
  solutionColor?: string;
  currentSolution: SolutionModel;
  currentApplication: ApplicationModel;
  isCreateRecord: boolean;
  isLoading: boolean;
  bulkRecords: RecordModel[];
  modalKey: string;
  applicationId: string;
  linkedApplicationId: string;
  previousApplicationId: string;
  currentRecord?: RecordModel;
  editModal: RecordEditModal;
}

/**
 * One shared array, so that "no records" is the same reference on each read and does not look like
 * a change to memoised code. It must not be mutated, as both results below hand it out.
 */
const noRecords: RecordModel[] = [];

function getParams(route: { params?: object } | undefined): RecordRouteParams {
  return route?.params ?? {};
}

/**
 * The state of the record screen that the current route belongs to. As in `useCurrentSolution`, a component re-renders
 * only when a value that it reads changes.
 */
export function useRecordModalData(): RecordScreenData {
  const { recordStore, solutionListStore } = useStores();
  const current = useCurrentSolution();
  // Reading the context directly gives undefined outside a screen, where `useRoute` would throw.
  // This lets the hook serve components that are not on a record screen too.
  const route = useContext(NavigationRouteContext);
  const navigation = useContext(NavigationContext);

  const params = getParams(route);
  const { modalKey = '' } = params;
  // Read during render and not in a getter, because it decides which of the two objects is
  // returned.
  const entry = recordStore.recordModals.get(modalKey);

  if (!entry) {
    return {
      get primaryColor() {
        const color = deriveValue(() => current.currentSolution.logo_color);
        // Only the primary colour replaces `custom2` with `bBlue`; `solutionColor` below keeps the
        // solution's own value.
        return color === Colors.custom2 ? Colors.bBlue : color;
      },
      get solutionColor() {
        return deriveValue(() => current.currentSolution.logo_color);
      },
      get currentSolution() {
        return current.currentSolution;
      },
      get currentApplication() {
        return current.currentApplication;
      },
      isCreateRecord: false,
      isLoading: false,
      bulkRecords: noRecords,
      modalKey: '',
      applicationId: '',
      linkedApplicationId: '',
      previousApplicationId: '',
      currentRecord: undefined,
      editModal: initialRecordModalData.editModal,
    };
  }

  return {
    // Goes through `this` to take the colour of the solution chosen below, which can differ from
    // the current one.
    get primaryColor() {
      return deriveValue(() => this.currentSolution.logo_color);
    },
    get currentSolution() {
      if (!params.solution) return current.currentSolution;
      // The parameter is the solution as it was when the screen opened.
      const stored = solutionListStore.currentSolution(params.solution.id);
      // A stored solution without an id is not loaded, so the parameter fills in. Otherwise the
      // stored one wins, and changes made while the screen is open show up.
      return stored.id ? stored : params.solution;
    },
    get currentApplication() {
      return entry.currentApplication.id ? entry.currentApplication : current.currentApplication;
    },
    isCreateRecord: !params.currentRecord,
    get isLoading() {
      return entry.isLoading;
    },
    get bulkRecords() {
      // Keyed by the application chosen above, so the fallback to the current application applies
      // here as well.
      return recordStore.recordModalBulkRecord.get(this.currentApplication.id) ?? noRecords;
    },
    modalKey,
    applicationId: params.applicationId ?? '',
    linkedApplicationId: params.linkedApplicationId ?? '',
    // Takes the parameters of the route below this one in the navigator. With three routes and
    // this one last, position 2 leads to index 1. For the first route, `Math.max` keeps the index
    // at 0, so it yields its own application id, and an unknown route also ends at index 0.
    // Without routes the result is an empty string.
    get previousApplicationId() {
      const routes = navigation?.getState()?.routes ?? [];
      const position = routes.findIndex(({ key }) => key === route?.key);
      return getParams(routes[Math.max(0, position - 1)]).applicationId ?? '';
    },
    currentRecord: params.currentRecord,
    get editModal() {
      return entry.editModal;
    },
  };
}
