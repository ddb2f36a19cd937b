import { getRating } from '@/fields/getRating';
import { asList, singleValue, statusOf } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { getShownName } from '@/model/people/getShownName';
import type { MemberModel } from '@/model/people/MemberModel';
import { createArray } from '@/utils/lists';

export interface KanbanChoice {
  title: string;
  value: string | number;
}

/** How the values of a field type become the columns or swimlanes of a board. */
interface KanbanGrouping {
  /** `members` are those who may see the solution. */
  getChoices(field: FieldModel, members: readonly MemberModel[]): KanbanChoice[];
  /** The value of a record's group. */
  compareBy(value: unknown, field: FieldModel): unknown;
  /** What a card gets in a group; `held` is its value so far. */
  convertFieldValue(value: string | number, held?: unknown): unknown;
  /** What empties the field, as in the record form; undefined where it cannot be emptied. */
  emptyValue?: unknown;
}

const getFieldChoices = ({ params }: FieldModel): KanbanChoice[] =>
  (params.choices ?? []).map(({ label, value }) => ({ title: label, value }));

/** Fields of other types cannot be the columns or swimlanes of a board. */
const kanbanGroupings: Partial<Record<FieldType, KanbanGrouping>> = {
  singleselectfield: {
    getChoices: getFieldChoices,
    compareBy: singleValue,
    convertFieldValue: (value) => value,
    emptyValue: '',
  },
  statusfield: {
    getChoices: getFieldChoices,
    compareBy: statusOf,
    convertFieldValue: (value) => ({ value }),
  },
  ratingfield: {
    getChoices: ({ params: { scale } }) =>
      createArray(Number(scale) || 0).map((value) => ({ title: `${value}/${scale}`, value })),
    // A number field that became a rating may hold 3.5, which shows as 3.
    compareBy: (value, { params }) => Math.floor(getRating(value, params)),
    convertFieldValue: (value) => value,
    emptyValue: 0,
  },
  userfield: {
    getChoices: (_, members) => members.map((member) => ({ title: getShownName(member), value: member.id })),
    compareBy: singleValue,
    // A board shows the first member: only that one is replaced.
    convertFieldValue: (value, held) => [
      value,
      ...asList(held)
        .slice(1)
        .filter((id) => id !== value),
    ],
    emptyValue: [],
  },
};

export function getKanbanGrouping({ field_type: type }: FieldModel): KanbanGrouping | undefined {
  return kanbanGroupings[type];
}
