import { useWatch } from 'react-hook-form';
import type { FieldParamsModel } from '@/model/fields/FieldModel';

/** The settings as the sheet's form has them now, for previews. Those without a shown control are missing. */
export function useSettings(): FieldParamsModel {
  return useWatch() as FieldParamsModel;
}
