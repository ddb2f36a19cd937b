/*
 * Turns a session into the texts that are shown and read out for it. Empty parts are dropped
 * before joining, so a missing value leaves no stray separator.
 */
import type { ActiveSession } from '@/api/UserProfileService';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import type { Translate } from '@/i18n/i18n';

/** The operating system, without its version. */
export function getSystem({ operation_system }: ActiveSession): string {
  // Removes all digits and dots, wherever they stand, then the space they leave: "Windows 10"
  // becomes "Windows".
  return (operation_system ?? '').replace(/[\d.]/g, '').trim();
}

export function getSessionTexts(session: ActiveSession, t: Translate) {
  // Keeps what is before the first space, so "Chrome 120.0" becomes "Chrome"; a missing browser
  // gives an empty string, which is filtered out below.
  const browser = (session.browser ?? '').split(' ')[0];
  const system = getSystem(session);
  const start = serverToLocalDate(session.datetime, true);
  return {
    device: [browser, system && `${t('user-profile.active-sessions.on-system')} ${system}`]
      .filter(Boolean)
      .join(' '),
    place: [session.location, session.ip_address].filter(Boolean).join(' - '),
    start: [dateFormat(start, 'MMM dd yyyy'), dateFormat(start, 'p')]
      .filter(Boolean)
      .join(` ${t('date.at')} `),
  };
}
