/*
 * Runs the checklist controller with a conversion service whose answers the tests give by hand, in
 * whatever order they need. `open` collects one answer function per request, and each test then
 * reads what was passed to `onChange` or what `settle` returns. This makes overtaking, failing and
 * repeated requests repeatable without timers.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ChecklistService } from '@/api/ChecklistService';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { importText } from '../kavro-doc/importText';
import { readChecklist, type ChecklistValue } from './ChecklistValue';
import { useChecklistFieldController } from './useChecklistFieldController';

afterEach(() => void vi.restoreAllMocks());

/**
 * Each call builds a new object. The controller compares contents by identity, so even an equal
 * text would count as a change.
 */
const textOf = (html: string) => ({ data: importText(html), html: '' });

/** A checklist of one item, and how to answer each request that converts its text. */
function open() {
  // In the order of the requests: `answers[0]` belongs to the first text. Calling one with
  // undefined rejects its request.
  const answers: ((html: string | undefined) => void)[] = [];
  vi.spyOn(ChecklistService, 'editorSerialize').mockImplementation(
    () =>
      new Promise((resolve, reject) =>
        answers.push((html) => (html === undefined ? reject(new Error('offline')) : resolve(html))),
      ),
  );
  const opened = readChecklist({ items: [{ id: '1', content: { html: 'old' } }], total_items: 1 });
  const saved: { value: ChecklistValue } = { value: opened };
  const controller = runHook(() =>
    useChecklistFieldController(opened, (value) => {
      saved.value = value;
    }),
  );
  const type = (text: string) => controller.onItemChange({ ...opened.items[0]!, content: textOf(text) });
  return { answers, controller, saved, type };
}

// Once the second answer is stored, its text is no longer pending. The first answer then finds
// that its own text is not the pending one, and is dropped.
test('the text that was typed last is saved, whichever answer comes last', async () => {
  const { answers, controller, saved, type } = open();
  type('first');
  type('second');
  answers[1]!('<p>second</p>');
  answers[0]!('<p>first</p>');
  await controller.settle();
  expect(saved.value.items[0]?.content.html).toBe('<p>second</p>');
});

// The failed text stays pending, so the first `settle` gives undefined. Its request has ended by
// then, so the second `settle` sends a new one, which is `answers[1]`.
test('a text that could not be converted is not given up for saved', async () => {
  const { answers, controller, type } = open();
  type('lost');
  answers[0]!(undefined);
  expect(await controller.settle()).toBeUndefined();

  const again = controller.settle();
  answers[1]!('<p>found</p>');
  expect((await again)?.items[0]?.content.html).toBe('<p>found</p>');
  expect(stores.appStore.isLoading).toBe(false);
});

test('an item that is unchecked and checked again keeps the time of its completion', () => {
  const item = { id: '1', content: { html: 'done' }, completed: true, completed_at: '2026-01-20T10:00:00Z' };
  const saved = { value: readChecklist({ items: [item] }) };
  // The hook reads `saved.value` here, so it can be given the changed list, unlike in `open`,
  // where it keeps the opened one.
  const controller = runHook(() =>
    useChecklistFieldController(saved.value, (value) => {
      saved.value = value;
    }),
  );
  // Unchecking writes null, so the old time can only come from what the controller noted when the
  // checklist was opened.
  controller.onCheckboxPress(saved.value.items[0]!);
  expect(saved.value.items[0]).toMatchObject({ completed: false, completed_at: null });
  controller.onCheckboxPress(saved.value.items[0]!);
  expect(saved.value.items[0]).toMatchObject({ completed: true, completed_at: item.completed_at });
});

// The added item counts at first, giving 2 in total; `settle` removes it because it has no text,
// and the total returns to 1.
test('the counts follow each change, and an item that stayed empty is not kept', async () => {
  const { controller, saved } = open();
  controller.onCheckboxPress(controller.items[0]!);
  controller.onItemAdd();
  expect(saved.value).toMatchObject({ total_items: 2, completed_items: 1 });
  await controller.settle();
  expect(saved.value).toMatchObject({ total_items: 1, completed_items: 1 });
});
