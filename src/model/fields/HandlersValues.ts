// The step by which a field limit counter changes; read by name and by number.
export const HandlersValues = {
  Increase: 1,
  Decrease: -1,
  1: 'Increase',
  [-1]: 'Decrease',
} as const;

export type HandlersValues = 1 | -1;
