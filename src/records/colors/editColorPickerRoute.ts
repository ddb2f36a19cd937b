import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface EditColorPickerRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The name of the colour; empty string for a new one. */
  name?: string;
  /** The colour to edit, as a hex string; undefined for a new one. */
  colorPickerValue?: string;
  onColorPickerChange: (name: string, hex: string) => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    editColorPicker: EditColorPickerRouteParams;
  }
}
