export const RatingDisplayFormat = {
  star: 'star',
  heart: 'heart',
  smiley: 'smiley',
  flag: 'flag',
  thumb_up: 'thumb_up',
  numbers: 'numbers',
  rectangles: 'rectangles',
} as const;

export type RatingDisplayFormat = (typeof RatingDisplayFormat)[keyof typeof RatingDisplayFormat];
