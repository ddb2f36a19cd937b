import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface LinkedRecordSettingsRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The settings form of a linked-record field. Its keys are the names of the field's parameters. */
  formContext?: {
    getValues: (name: string) => unknown;
    setValue: (name: string, value: unknown) => void;
  };
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    LinkedRecordSettings: LinkedRecordSettingsRouteParams;
  }
}
