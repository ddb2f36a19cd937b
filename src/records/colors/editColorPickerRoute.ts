import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface EditColorPickerRouteParams {
  plenxContext: SolutionIdContextValue;
  /** What the colour is called; empty for a new one. */
  name?: string;
  /** The colour to change, as hex text; none for a new one. */
  colorPickerValue?: string;
  onColorPickerChange: (name: string, hex: string) => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    editColorPicker: EditColorPickerRouteParams;
  }
}
