import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Colors } from '@/model/colors/Colors';
import { initialRecordModalData, type RecordEditModal } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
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

const noRecords: RecordModel[] = [];

function getParams(route: { params?: object } | undefined): RecordRouteParams {
  return route?.params ?? {};
}

/** The state of the record screen that the current route belongs to. */
export function useRecordModalData(): RecordScreenData {
  const { recordStore } = useStores();
  const { currentSolution, currentApplication } = useCurrentSolution();
  const route = useContext(NavigationRouteContext);
  const navigation = useContext(NavigationContext);

  const params = getParams(route);
  const { modalKey = '' } = params;
  const entry = recordStore.recordModals.get(modalKey);

  if (!entry) {
    const { logo_color: solutionColor } = currentSolution;
    return {
      primaryColor: solutionColor === Colors.custom2 ? Colors.bBlue : solutionColor,
      solutionColor,
      currentSolution,
      currentApplication,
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

  const routes = navigation?.getState()?.routes ?? [];
  const position = routes.findIndex(({ key }) => key === route?.key);
  const application = entry.currentApplication.id ? entry.currentApplication : currentApplication;
  const solution = params.solution ?? currentSolution;
  return {
    primaryColor: solution.logo_color,
    currentSolution: solution,
    currentApplication: application,
    isCreateRecord: !params.currentRecord,
    isLoading: entry.isLoading,
    bulkRecords: recordStore.recordModalBulkRecord.get(application.id) ?? noRecords,
    modalKey,
    applicationId: params.applicationId ?? '',
    linkedApplicationId: params.linkedApplicationId ?? '',
    previousApplicationId: getParams(routes[Math.max(0, position - 1)]).applicationId ?? '',
    currentRecord: params.currentRecord,
    editModal: entry.editModal,
  };
}
