import { useLayoutEffect, useRef } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getStores } from '@/stores/getStores';
import { useStores } from '@/stores/useStores';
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

/**
 * While a record is being created, others may add fields and convert them, and the members are loaded: the default of some
 * fields is the one who creates the record.
 *
 * @param given the values that replace defaults
 */
export function useNewDefaults(form: RecordForm, structure: Structure, given: object = {}) {
  const { currentMemberId } = useStores().memberStore;
  const known = useRef({ structure, currentMemberId });
  useLayoutEffect(() => {
    const { structure: before, currentMemberId: memberBefore } = known.current;
    const isSame = ({ slug, field_type: type }: FieldModel) =>
      memberBefore || type !== FieldType.userfield || slug in given;
    takeNewDefaults(form, before.filter(isSame), structure);
    known.current = { structure, currentMemberId: memberBefore || currentMemberId };
    // `given` stays the same.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [form, structure, currentMemberId]);
}
