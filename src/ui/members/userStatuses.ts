import { i18n } from '@/i18n/i18n';
import { ClearAfterInterval } from '@/model/people/UserStatus';

/** The form key of the status. */
export const controlName = 'userStatus';

export const fullStatusTimeFormat = "yyyy-MM-dd'T'HH:mm:ss.SSS";
/** The format of the day on which a status ends. */
export const customTimeFormat = 'E, LLL do';

const intervalTexts: [value: ClearAfterInterval, key: string, count?: number][] = [
  [ClearAfterInterval.dont_clear, 'dont-clear'],
  [ClearAfterInterval.duration_30, 'minutes', 30],
  [ClearAfterInterval.duration_60, 'hour', 1],
  [ClearAfterInterval.duration_120, 'hours', 2],
  [ClearAfterInterval.duration_240, 'hours', 4],
  [ClearAfterInterval.today, 'today'],
  [ClearAfterInterval.week, 'this-week'],
  [ClearAfterInterval.month, 'this-month'],
  [ClearAfterInterval.custom, 'custom'],
  [ClearAfterInterval.tomorrow, 'tomorrow'],
];

/** When a status can end, in the order of the menu. */
export const timeInterval = intervalTexts.map(([value, key, count]) => ({
  value,
  get label() {
    const text = i18n.t(`user-profile.account-info.status.time-interval.${key}`);
    return count === undefined ? text : `${count} ${text}`;
  },
}));

const presets = 'user-profile.account-info.status.custom-status';

/** Predefined statuses; `label` is a translation key. */
export const customStatusList = [
  { value: ClearAfterInterval.duration_30, label: `${presets}.in-meeting`, emoji: '🗓️' },
  { value: ClearAfterInterval.duration_60, label: `${presets}.at-lunch`, emoji: '🍔' },
  { value: ClearAfterInterval.tomorrow, label: `${presets}.our-sick`, emoji: '🤒' },
  { value: ClearAfterInterval.dont_clear, label: `${presets}.on-vocation`, emoji: '🌴' },
];
