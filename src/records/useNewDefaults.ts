import { useLayoutEffect, useRef } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getStores } from '@/stores/getStores';
import type { RecordForm } from './form/RecordForm';
import { newRecordTemplate } from './newRecordTemplate';

type Structure = readonly FieldModel[];

/** Sets the default values of fields that are new, or have another type than before, unless the member has entered one. */
export function takeNewDefaults(form: RecordForm, before: Structure, after: Structure) {
  const types = new Map(before.map(({ slug, field_type: type }) => [slug, type]));
  const structure = after.filter(
    ({ slug, field_type: type }) => types.get(slug) !== type && !form.isChanged(slug),
  );
  form.setStoredValues(newRecordTemplate({ structure }, getStores().memberStore));
}

/** While a record is being created, others may add fields and convert them. */
export function useNewDefaults(form: RecordForm, structure: Structure) {
  const known = useRef(structure);
  useLayoutEffect(() => {
    takeNewDefaults(form, known.current, structure);
    known.current = structure;
  }, [form, structure]);
}
