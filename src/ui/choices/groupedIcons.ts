/*
 * Holds the catalogue of icon names, arranged in groups, and narrows it by a search text. The
 * search returns new group objects, so the shared catalogue stays unchanged from one search to the
 * next.
 */
import { createMatcher } from '@/utils/search';

type IconGroupName =
  | 'status'
  | 'progressDot'
  | 'arcProgress'
  | 'dotPriority'
  | 'barPriority'
  | 'objects'
  | 'numberList';

export interface IconGroup {
  /** The key of its title, under "single-select-icon-group". */
  name: IconGroupName;
  icons: readonly string[];
}

/**
 * Counts from `from` up to and including 10: a start of 0 gives 11 names, a start of 1 gives 10.
 */
const numbered = (from: number, nameOf: (step: number) => string) =>
  Array.from({ length: 11 - from }, (_, index) => nameOf(from + index));

/** The names under which the platform has pictures for choices. */
export const groupedIcons: readonly IconGroup[] = [
  {
    name: 'status',
    icons: [
      'status-open',
      'status-pending',
      'status-in-progress',
      'status-hold',
      'check-circle',
      'close-circle',
      'info-baloon',
    ],
  },
  { name: 'progressDot', icons: numbered(0, (step) => `progress-dot-${step}-10`) },
  { name: 'arcProgress', icons: numbered(0, (step) => `arc-${step}-10`) },
  {
    name: 'dotPriority',
    icons: ['dot-priority-no', 'dot-priority-low', 'dot-priority-normal', 'dot-priority-high'],
  },
  {
    name: 'barPriority',
    icons: [
      'bar-priority-no',
      'bar-priority-low',
      'bar-priority-medium',
      'bar-priority-high',
      'bar-priority-urgent',
    ],
  },
  {
    name: 'objects',
    icons: ['bell', 'currency', 'flag-straight', 'lock', 'unlock', 'vote', 'star-fav', 'archive'],
  },
  { name: 'numberList', icons: numbered(1, (step) => `number-icon-${step}`) },
];

/** The groups with the icons whose names contain the text, which members type with blanks: "paper plane". */
export function filterIconsByText<Group extends { icons: readonly string[] }>(
  groups: readonly Group[],
  text: string,
) {
  // One matcher serves all icons. It gets each name both as it is and with blanks for hyphens, so
  // "in progress" finds `status-in-progress` and a text typed with hyphens still works.
  const matches = createMatcher(text);
  // Spreading the group first keeps its other fields, such as `name`, while `icons` is replaced by
  // the hits.
  return groups
    .map((group) => ({
      ...group,
      icons: group.icons.filter((icon) => matches(icon, icon.replaceAll('-', ' '))),
    }))
    .filter(({ icons }) => icons.length > 0);
}
