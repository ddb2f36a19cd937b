/*
 * Presents three settings of the form as a whole field model, so that functions written for fields
 * can work on a form. Reading and writing both go through that model, and only settings that
 * differ afterwards reach the form.
 */
import { type UseFormReturn, useWatch } from 'react-hook-form';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';

type SubItemsParams = Required<Pick<FieldParamsModel, 'structure' | 'visible_fields' | 'field_views'>>;
export type SubItemsForm = UseFormReturn<SubItemsParams>;

const keys = ['structure', 'visible_fields', 'field_views'] as const;

/** The sub-items field as the sheet's form has it, and how to change it there. */
export function useSubItemsForm({ control, getValues, setValue }: SubItemsForm) {
  // The tuple must have the order of `keys`, as both `getValues` and `useWatch` return the values
  // in that order.
  const toField = ([structure = [], visible_fields = [], field_views = []]: Partial<
    [FieldModel[], string[], SubItemsParams['field_views']]
  >): FieldModel => ({
    slug: '',
    label: '',
    field_type: FieldType.subitemsfield,
    params: { structure, visible_fields, field_views },
  });
  const getField = () => toField(getValues(keys));
  return {
    field: toField(useWatch({ control, name: keys })),
    getField,
    // Settings are compared by identity, so `update` has to return new lists for what it changes;
    // a list altered in place would be skipped. An `update` that only sets `visible_fields` leaves
    // the other two untouched and not dirty.
    change(update: (field: FieldModel) => FieldModel) {
      const current = getField();
      const { params } = update(current);
      for (const key of keys) {
        if (params[key] !== current.params[key]) setValue(key, params[key] as never, { shouldDirty: true });
      }
    },
  };
}
