/**
 * Member statuses as numeric strings; `hasLeft` compares them strictly, without conversion.
 */
export const MemberStatuses = {
  active: '1',
  inactive: '2',
  deleted: '3',
  invited: '4',
} as const;

export type MemberStatuses = (typeof MemberStatuses)[keyof typeof MemberStatuses];
