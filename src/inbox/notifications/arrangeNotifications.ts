import { getDateLocaleDescription } from '@/fields/dates/relativeDates';
import { NotificationAction } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { ParamsType } from '@/model/inbox/notificationParameters';
import { NotificationSection } from '@/model/inbox/NotificationSection';

/** The translation keys of the section titles, in the order of the list. */
export const sectionNames = {
  [NotificationSection.today]: 'notifications.today',
  [NotificationSection.yesterday]: 'notifications.yesterday',
  [NotificationSection.thisWeek]: 'notifications.this-week',
  [NotificationSection.thisMonth]: 'notifications.this-month',
  [NotificationSection.lastMonth]: 'notifications.last-month',
} as const satisfies Record<NotificationSection, string>;

const assignments: readonly (string | undefined)[] = [
  NotificationAction.recordAssignment,
  NotificationAction.checklistAssignment,
  // Every comment, also one without an assignment.
  NotificationAction.comment,
];

interface Filter {
  /** Translation keys. */
  title: string;
  emptyTitle: string;
  matches: (notification: NotificationModel) => boolean;
}

const text = (name: string) => `solutions-notifications.${name}`;

export const notificationFilters = {
  all: { title: text('all'), emptyTitle: text('empty-notification-title-all'), matches: () => true },
  unread: {
    title: text('unread'),
    emptyTitle: text('empty-notification-title-unread'),
    matches: ({ read }) => !read,
  },
  mentioned: {
    title: text('mentioned'),
    emptyTitle: text('empty-notification-title-mentioned'),
    matches: ({ action, parameters }) =>
      parameters?.type === ParamsType.mention || action === NotificationAction.mention,
  },
  assignedToMe: {
    title: text('assigned'),
    emptyTitle: text('empty-notification-title-assigned'),
    matches: ({ action }) => assignments.includes(action),
  },
} satisfies Record<string, Filter>;

export type NotificationFilter = keyof typeof notificationFilters;

export interface SectionOfNotifications {
  section: NotificationSection;
  notifications: NotificationModel[];
}

/** The newest first; those of the same moment in reverse order. */
function sorted(notifications: readonly NotificationModel[]): NotificationModel[] {
  const timeOf = ({ datetime = '' }: NotificationModel) => datetime;
  return [...notifications]
    .sort((a, b) => (timeOf(a) === timeOf(b) ? 0 : timeOf(a) < timeOf(b) ? -1 : 1))
    .reverse();
}

const names: readonly (string | undefined)[] = Object.values(sectionNames);

/** Higher than all sections for notifications from before last month. */
function getSection({ datetime }: NotificationModel): number {
  const index = datetime ? names.indexOf(getDateLocaleDescription(datetime)) : -1;
  return index < 0 ? names.length : index;
}

/** Where a section ends, by binary search: calculating the section of each of thousands would be slow. */
function findEnd(newestFirst: readonly NotificationModel[], section: NotificationSection): number {
  let [low, high] = [0, newestFirst.length];
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (getSection(newestFirst[middle]!) <= section) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** The date sections of a filter, without empty ones. Notifications from before last month are not listed. */
export function arrangeNotifications(
  notifications: readonly NotificationModel[],
  filter: NotificationFilter,
): SectionOfNotifications[] {
  const shown = sorted(notifications.filter(notificationFilters[filter].matches));
  let start = 0;
  return Object.values(NotificationSection).flatMap((section) => {
    const group = shown.slice(start, findEnd(shown, section));
    start += group.length;
    return group.length > 0 ? [{ section, notifications: group }] : [];
  });
}
