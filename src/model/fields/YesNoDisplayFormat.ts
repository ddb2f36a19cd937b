export const YesNoDisplayFormat = {
  checkmark: 'checkmark',
  heart: 'heart',
  thumbs_up: 'thumbs_up',
  flag: 'flag',
  star: 'star',
  roundToggle: 'round_toggle',
  rectangleToggle: 'rectangle_toggle',
  yesNoToggle: 'yes_no_toggle',
} as const;

export type YesNoDisplayFormat = (typeof YesNoDisplayFormat)[keyof typeof YesNoDisplayFormat];
