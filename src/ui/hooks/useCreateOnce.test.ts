/*
 * Checks that saving again after a lost answer neither duplicates an item nor takes a similar one
 * for it, and how `holdsSent` compares stored with sent values. An array of notes plays the
 * platform: the callbacks given to the hook create, look up and change notes in it. Each save
 * first sets how the platform answers, and repeated attempts go through the same save function.
 */
import { AxiosError, type AxiosResponse } from 'axios';
import { expect, test } from 'vitest';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { holdsSent, useCreateOnce } from './useCreateOnce';

interface Note {
  id: string;
  text: string;
  by: string;
  on: string;
}

/** After an outage, the new note cannot be looked for either. */
type Answer = 'arrives' | 'lost' | 'lost in an outage' | 'never sent' | 'refused';

/** A platform with notes, and an editor for a new one. */
function openNotes() {
  const notes: Note[] = [];
  const add = (text: string, by = stores.memberStore.currentMemberId, on = new Date()) => {
    const note = { id: crypto.randomUUID(), text, by, on: on.toISOString() };
    notes.push(note);
    return note;
  };
  let answer: Answer = 'arrives';
  const openEditor = () => {
    const create = runHook(() =>
      useCreateOnce<{ text: string }, Note>('note', {
        async create({ text }) {
          if (answer === 'refused') {
            throw new AxiosError('', '', undefined, undefined, { status: 400 } as AxiosResponse);
          }
          if (answer === 'never sent') throw new AxiosError('Network Error');
          // Stored before the error below, so a lost answer leaves a note behind, while 'never
          // sent' throws before anything is stored.
          const note = add(text);
          if (answer.startsWith('lost')) throw new AxiosError('Network Error');
          return note;
        },
        async loadCandidates() {
          if (answer === 'lost in an outage') throw new AxiosError('Network Error');
          return notes;
        },
        getOrigin: (note) => note,
        isSame: (note, sent) => note.text === sent.text,
        // Edits the stored note in place, so the array shows the new text without a second entry.
        change: async (note, changes) => Object.assign(note, changes),
      }),
    );
    return async (text: string, next: Answer) => {
      answer = next;
      return create({ text }).then(
        () => true,
        () => false,
      );
    };
  };
  return { add, openEditor, texts: () => notes.map(({ text }) => text) };
}

// In the third case creating would be refused, so success shows that the stored 'Call' was found
// and changed to 'Call Priya'.
test.each<{ name: string; saves: [text: string, answer: Answer][]; stored: string[] }>([
  {
    name: 'taken at once when only its answer was lost',
    saves: [['Call', 'lost']],
    stored: ['Call'],
  },
  {
    name: 'created when it never arrived',
    saves: [
      ['Call', 'never sent'],
      ['Call', 'lost in an outage'],
      ['Call', 'arrives'],
    ],
    stored: ['Call'],
  },
  {
    name: 'taken and changed when the member has edited it since',
    saves: [
      ['Call', 'lost in an outage'],
      ['Call Priya', 'refused'],
    ],
    stored: ['Call Priya'],
  },
  {
    name: 'created after a refusal',
    saves: [
      ['', 'refused'],
      ['Call', 'arrives'],
    ],
    stored: ['Call'],
  },
])('what was created is $name', async ({ saves, stored }) => {
  const { openEditor, texts } = openNotes();
  const save = openEditor();
  const isSaved: boolean[] = [];
  for (const [text, answer] of saves) isSaved.push(await save(text, answer));
  // Only the last attempt may succeed: three saves give false, false, true.
  expect(isSaved).toEqual(saves.map((_, index) => index === saves.length - 1));
  expect(texts()).toEqual(stored);
});

test('others with the same content are not taken for what was lost', async () => {
  const { add, openEditor, texts } = openNotes();
  await openEditor()('Call', 'arrives');
  add('Call', 'a colleague');
  // `undefined` selects the default author, the current member, so only the age rules this note
  // out: an hour exceeds the 60-second clock tolerance.
  add('Call', undefined, new Date(Date.now() - 3_600_000));
  const save = openEditor();
  // All three notes read 'Call', but one was created here, one is a colleague's and one is too
  // old: the lookup finds none.
  expect(await save('Call', 'never sent')).toBe(false);
  expect(await save('Call', 'arrives')).toBe(true);
  expect(texts()).toHaveLength(4);
});

// A choice with a label is compared by its `value` alone, and `sys_root` is skipped, so 'Berlin
// 10115' and 'Berlin, 10115' do not conflict.
test.each([
  {
    name: 'a status, sent as the whole choice',
    stored: { value: 'open', updated_on: '2024-05-02' },
    sent: { value: 'open', label: 'Open', value_color: '#3A86FF' },
  },
  {
    name: 'an address, whose line the platform writes in its own way',
    stored: { location_city: 'Berlin', location_zip: '10115', sys_root: 'Berlin 10115' },
    sent: { location_city: 'Berlin', location_zip: '10115', sys_root: 'Berlin, 10115' },
  },
  {
    name: 'another status',
    stored: { value: 'done' },
    sent: { value: 'open', label: 'Open' },
    isOther: true,
  },
  { name: 'a longer list', stored: ['a', 'b'], sent: ['a'], isOther: true },
  {
    name: 'a date without its milliseconds',
    stored: { date: '2026-05-01T00:00:00Z' },
    sent: { date: '2026-05-01T00:00:00.000Z' },
  },
])('a stored value is recognised: $name', ({ stored, sent, isOther = false }) => {
  expect(holdsSent(stored, sent)).toBe(!isOther);
});
