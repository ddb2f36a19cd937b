/*
 * Starts loading tags for two solutions in turn and answers them in reverse order, to check that
 * only the load started last may fill the tags store.
 */
import { expect, test, vi } from 'vitest';
import { TagService } from '@/api/TagService';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { renewTags } from './useTagFields';

test('the tags of a solution that was left do not replace those of the next one', async () => {
  const structure = [{ slug: 'tags', label: 'Tags', field_type: FieldType.tagsfield, params: {} }];
  const answers = new Map<string, () => void>();
  vi.spyOn(TagService, 'getTagsLabelBySolutionId').mockImplementation(
    (id) => new Promise((resolve) => answers.set(id, () => resolve([{ id, label: `Tag of ${id}` }]))),
  );
  renewTags({ ...defaultApplication, id: 'a', structure }, 'left');
  renewTags({ ...defaultApplication, id: 'b', structure }, 'next');
  await vi.waitFor(() => expect([...answers.keys()]).toEqual(['left', 'next']));
  answers.get('next')!();
  await vi.waitFor(() => expect(stores.tagsStore.isLoading).toBe(false));
  // The older answer comes last, when the newer tags are already stored.
  answers.get('left')!();
  // A timer runs after the pending promise callbacks, so a wrong overwrite would have happened by
  // the time of the check.
  await new Promise((resolve) => setTimeout(resolve));
  expect(stores.tagsStore.tags.map(({ label }) => label)).toEqual(['Tag of next']);
});
