import type { Comparisons } from '../reports/Comparisons';
import type { SortDirection } from '../reports/SortDirection';
import type { FieldParamsModel } from './FieldModel';
import type { FieldType } from './FieldType';

export interface CurrencyModel {
  code: string;
  sign: string;
  [key: string]: unknown;
}

/** The platform's description of a field type. */
export interface FieldsRegistryEntry {
  comparisons_options?: { label: string; value: Comparisons }[];
  sorts_options?: { label: string; value: SortDirection }[];
  /** The types that a field of this type can be converted to. */
  migrations?: FieldType[];
  /** Default parameters of a new field. */
  params?: FieldParamsModel;
  default_max_length?: number | null;
  currencies?: CurrencyModel[];
  file_types?: { label: string; [key: string]: unknown }[];
}

export type FieldsRegistry = Partial<Record<FieldType, FieldsRegistryEntry>>;
