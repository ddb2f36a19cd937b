import { beforeEach, expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { saveLayout } from './saveLayout';

const { applicationListStore } = stores;
const opened = { ...defaultApplication, id: 'a1' };
const withRows = (...slugs: string[]): StructureLayout => ({
  ...opened.structure_layout,
  fifty_fifty: { rows: slugs.map((slug) => [slug, '']), sections: [] },
});
const addRow = (slug: string) => (layout: StructureLayout) =>
  withRows(...layout.fifty_fifty.rows.map(([first = '']) => first), slug);
const getStored = () => applicationListStore.getCurrentApplication('a1').structure_layout;

beforeEach(() => {
  forgetWorkspace();
  // Somebody else has changed the layout since the menu was opened.
  applicationListStore.upsertApplication({ ...opened, structure_layout: withRows('theirs') });
});

test('a change is applied to the stored layout; without one, nothing is sent', async () => {
  const send = vi.spyOn(RecordService, 'editSection').mockResolvedValue(opened);
  await saveLayout(opened, addRow('mine'));
  await saveLayout(opened, (layout) => ({ ...layout }));
  expect(send.mock.calls).toEqual([['a1', withRows('theirs', 'mine')]]);
});

test('a refused change is rolled back, but not what others have changed since', async () => {
  const send = vi.spyOn(RecordService, 'editSection').mockRejectedValue(new Error('expected'));
  await expect(saveLayout(opened, addRow('mine'))).rejects.toThrow();
  expect(getStored()).toEqual(withRows('theirs'));

  send.mockImplementation(async () => {
    applicationListStore.updateStructureLayout(withRows('newer'), 'a1');
    throw new Error('expected');
  });
  await expect(saveLayout(opened, addRow('mine'))).rejects.toThrow();
  expect(getStored()).toEqual(withRows('newer'));
});
