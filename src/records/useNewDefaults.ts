import { when } from 'mobx';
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

/** Whether a default is a member while the members are still loading. */
export function isAwaitingMember(structure: Structure): boolean {
  const hasDefaultMember = ({ field_type: type, params }: FieldModel) =>
    type === FieldType.userfield && Boolean(params.default_value);
  return getStores().memberStore.isMembersFetching && structure.some(hasDefaultMember);
}

/**
 * While a record is being created, others may add fields and convert them, and the members are loaded: the default of some
 * fields is the one who creates the record.
 *
 * @param given the values that replace defaults
 */
export function useNewDefaults(form: RecordForm, structure: Structure, given: object = {}) {
  const { memberStore } = useStores();
  const known = useRef(structure);
  useLayoutEffect(() => {
    takeNewDefaults(form, known.current, structure);
    known.current = structure;
  }, [form, structure]);
  useLayoutEffect(() => {
    if (memberStore.currentMemberId) return;
    const takeMember = () => {
      const isSame = ({ slug, field_type: type }: FieldModel) =>
        type !== FieldType.userfield || slug in given;
      takeNewDefaults(form, known.current.filter(isSame), known.current);
    };
    // Not with the next render: a save may be waiting for the member.
    return when(() => memberStore.currentMemberId !== '', takeMember);
    // `given` stays the same.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [form, memberStore]);
}
