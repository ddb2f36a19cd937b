export const GradientNames = {
  red: 'red',
  green: 'green',
  yellow: 'yellow',
  black: 'black',
} as const;

export type GradientNames = (typeof GradientNames)[keyof typeof GradientNames];

export const Gradient: Record<GradientNames, readonly string[]> = {
  red: ['#DD1C1A', '#F1C40F', '#57A773'],
  green: ['#9ACAAB', '#57A773'],
  yellow: ['#F1C40F', '#57A773'],
  black: ['#6F7173', '#232528'],
};
