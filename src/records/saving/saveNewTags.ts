import { isRefused } from '@/api/api';
import { FieldService } from '@/api/FieldService';
import { asList } from '@/fields/readValue';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { updatedSelectField } from '@/model/fields/newChoice';
import type { TagModel } from '@/model/records/TagModel';
import { changeStored, type SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { sharedField } from '@/stores/sharedApplication';
import { tell } from '@/ui/feedback/tell';
import type { RecordForm } from '../form/RecordForm';

function addChoices(field: FieldModel, tags: readonly TagModel[]): FieldModel {
  return tags.reduce((changed, { id, label }) => updatedSelectField(changed, { label, value: id }), field);
}

/**
 * Saves the tags that were added in the form as choices of their field, for all members. Must succeed before the record
 * is saved, or its tags would have no names: those that the member may not add are taken out of the form.
 */
export async function saveNewTags(form: RecordForm, applicationId: string, tags: readonly TagModel[]) {
  const { applicationListStore, tagsStore } = getStores();
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  for (const field of structure.filter((item) => item.field_type === FieldType.tagsfield)) {
    const edited = asList(form.getValue(field.slug));
    const known = new Set(field.params.choices?.map(({ value }) => value));
    const typed = tags.filter(({ id, isNew }) => isNew && edited.includes(id) && !known.has(id));
    // Colleagues may have saved some under the same names since: a filter by one of two would miss the other's records.
    const held = new Map<unknown, string>();
    for (const { id, label } of typed) {
      const same = tagsStore.tags.find((tag) => tag.label === label && tag.id !== id);
      if (same) held.set(id, same.id);
    }
    const chosen = [...new Set(edited.map((id) => held.get(id) ?? id))];
    if (held.size > 0) form.setValue(field.slug, chosen);
    const added = typed.filter(({ id }) => !held.has(id));
    if (added.length === 0) continue;
    const thing: SharedThing<FieldModel> = {
      ...sharedField(applicationId, field),
      write: (changed) => FieldService.changeField(applicationId, changed, { mayBeRefused: true }),
    };
    try {
      await changeStored(thing, (stored) => addChoices(stored, added));
    } catch (error) {
      if (!isRefused(error)) throw error;
      const isAdded = (value: unknown) => added.some(({ id }) => id === value);
      form.setValue(
        field.slug,
        chosen.filter((value) => !isAdded(value)),
      );
      const $tags = added.map(({ label }) => label).join(', ');
      tell(i18n.t('common.warning'), i18n.t('alert.refused-tags', { $tags }));
    }
  }
}
