// Increases or decreases a field limit counter. Maps in both directions, like a TypeScript enum.
export const HandlersValues = {
  Increase: 1,
  Decrease: -1,
  1: 'Increase',
  [-1]: 'Decrease',
} as const;

export type HandlersValues = 1 | -1;
