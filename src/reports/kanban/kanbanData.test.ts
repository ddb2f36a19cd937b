import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { MemberModel } from '@/model/people/MemberModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { createKanbanData } from './kanbanData';
import { applyMoves, findCard, getMove } from './kanbanMoves';

const field = (field_type: string, params: object = {}) =>
  ({ slug: field_type, field_type, params }) as FieldModel;
const choices = [
  { label: 'Open', value: 'open' },
  { label: 'Done', value: 'done' },
];
const status = field('statusfield', { choices });
const select = field('singleselectfield', { choices });
const members = [
  { id: 'ada', fullName: { first_name: 'Ada', last_name: 'Byron' } },
  { id: 'new', email: ['new@example.com'] },
] as MemberModel[];
const titles = { noCategory: 'Not Categorized', emptyGroup: '(Empty)' };

function createBoard(kanbanField: FieldModel, values: unknown[], swimlaneField?: FieldModel) {
  const records = values.map((value, index) => ({
    id: String(index),
    ...(swimlaneField ? (value as object) : { [kanbanField.slug]: value }),
  })) as RecordModel[];
  return { records, data: createKanbanData({ kanbanField, swimlaneField, members, titles })(records) };
}

test.each([
  { field: select, values: ['done', 'open', 'open'], columns: ['Open: 1,2', 'Done: 0'] },
  // The field had several choices before.
  { field: select, values: [['done', 'open'], []], columns: ['Not Categorized: 1', 'Open: ', 'Done: 0'] },
  // Deleted choices and members who cannot see the solution count as empty.
  {
    field: select,
    values: ['done', 'gone', '', null],
    columns: ['Not Categorized: 1,2,3', 'Open: ', 'Done: 0'],
  },
  { field: status, values: [{ value: 'open' }, {}], columns: ['Not Categorized: 1', 'Open: 0', 'Done: '] },
  {
    field: field('ratingfield', { scale: 2 }),
    values: [2, 0, 9, 1.5],
    columns: ['Not Categorized: 1', '1/2: 3', '2/2: 0,2'],
  },
  { field: field('ratingfield'), values: [2], columns: ['Not Categorized: 0'] },
  {
    field: field('userfield'),
    values: [['ada', 'new'], ['left'], ['new']],
    columns: ['Not Categorized: 1', 'Ada Byron: 0', 'new@example.com: 2'],
  },
])('the columns of a $field.field_type with $values', ({ field: kanbanField, values, columns }) => {
  const { data } = createBoard(kanbanField, values);
  const cells = data.cells[0]!.map((records) => records.map(({ id }) => id));
  expect(data.columns.map(({ title }, index) => `${title}: ${cells[index]!.join()}`)).toEqual(columns);
  expect(data.columns.map(({ itemLength }) => itemLength)).toEqual(cells.map(({ length }) => length));
});

test('a card that is moved to another member keeps those besides the first', () => {
  const { data } = createBoard(field('userfield'), [['ada', 'left', 'new'], ['new']]);
  const move = getMove(data, '0', { section: 0, column: 1, row: 0 });
  expect(move?.values).toEqual({ userfield: ['new', 'left'] });
});

test('a move changes only the fields whose group changes, and names its neighbours', () => {
  const cards = [
    { statusfield: { value: 'open' }, singleselectfield: 'open' },
    { statusfield: { value: 'done' }, singleselectfield: 'open' },
    { statusfield: { value: 'done' }, singleselectfield: 'open' },
    { statusfield: { value: 'done' }, singleselectfield: '' },
  ];
  const { data, records } = createBoard(status, cards, select);
  const place = (section: number, column: number, row: number) => ({ section, column, row });

  // Sections: (Empty), Open, Done.
  expect(getMove(data, '0', place(1, 1, 1))).toEqual({
    recordId: '0',
    previousId: '1',
    nextId: '2',
    values: { statusfield: { value: 'done' } },
  });
  expect(getMove(data, '2', place(1, 1, 0))).toEqual({
    recordId: '2',
    previousId: null,
    nextId: '1',
    values: {},
  });
  expect(getMove(data, '2', place(1, 1, 1))).toBeUndefined();
  const emptied = getMove(data, '1', place(0, 1, 1))!;
  expect(emptied.values).toEqual({ singleselectfield: '' });

  const moved = createKanbanData({
    kanbanField: status,
    swimlaneField: select,
    members,
    titles,
  })(applyMoves(records, [emptied]));
  expect(findCard(moved, '1')).toEqual(place(0, 1, 1));
});

test('nothing can empty a status', () => {
  const { data } = createBoard(status, [{ value: 'open' }, undefined, undefined]);
  expect(getMove(data, '0', { section: 0, column: 0, row: 0 })).toBeUndefined();
  expect(getMove(data, '1', { section: 0, column: 0, row: 1 })).toMatchObject({
    previousId: '2',
    values: {},
  });
  const cards = [{ statusfield: { value: 'open' } }, {}];
  const swimlanes = createBoard(select, cards, status).data;
  expect(getMove(swimlanes, '0', { section: 0, column: 0, row: 0 })).toBeUndefined();
});

const filter = { operator: 'and', fields: [{ field: 'department', comparison: 'is', value: 'Design' }] };

test.each([
  { what: 'empties a field', params: {}, moves: [['new'], [], ['ada']] },
  { what: 'empties a required field', params: { required: true }, moves: [['new'], null, ['ada']] },
  {
    what: 'goes to a member whom the field does not offer',
    params: { include_filter: true, field_filter: filter },
    moves: [null, [], ['ada']],
  },
])('a card on a board of members $what: $moves', ({ params, moves }) => {
  const people = [
    { ...members[0], department: 'Design' },
    { ...members[1], department: 'Sales' },
  ] as MemberModel[];
  const kanbanField = field('userfield', params);
  const records = [['ada'], ['new'], []].map((userfield, index) => ({ id: String(index), userfield }));
  const data = createKanbanData({ kanbanField, members: people, titles })(
    records as unknown as RecordModel[],
  );
  const moved = [
    { card: '0', column: 2 },
    { card: '0', column: 0 },
    { card: '1', column: 1 },
  ].map(({ card, column }) => getMove(data, card, { section: 0, column, row: 0 })?.values.userfield ?? null);
  expect(moved).toEqual(moves);
});

test('a search leaves the cards that it finds in their columns, and the counts as they are', () => {
  const { records } = createBoard(select, ['open', 'done', 'open']);
  const getData = createKanbanData({ kanbanField: select, members, titles });
  const { columns, cells } = getData(records, records.slice(1));
  expect(cells[0]!.map((cards) => cards.map(({ id }) => id))).toEqual([['2'], ['1']]);
  expect(columns.map(({ itemLength }) => itemLength)).toEqual([2, 1]);
});
