import type { WidgetFilter } from './widgetFilter';

export interface WidgetParams {
  /** The author's, or what members have chosen in the connected filter widgets. */
  filter?: WidgetFilter | null;
  [name: string]: unknown;
}

export interface WidgetModel {
  id: string;
  widget_type: string;
  name?: string;
  params: WidgetParams;
  position_x?: number;
  position_y?: number;
  [name: string]: unknown;
}

export interface WidgetRegistryEntry {
  label?: string;
  size?: unknown;
  description?: string;
  resizable?: boolean;
  fullscreen?: boolean;
  description_enabled?: boolean;
  widget_type?: string;
  categories?: string[];
}

/** The registry of widget types. */
export type WidgetRegistryModel = Record<string, WidgetRegistryEntry>;
