/**
 * Strings and `Date` objects have several meanings in this app. These types prevent mixing them up:
 *
 * - a moment (`Moment`) is a plain `Date`, or the ISO string that the server stores;
 * - a calendar day (`CalendarDay`) is a "yyyy-MM-dd" string, the same day in every time zone;
 * - wall-clock time (`WallClock`, as a string `WallClockText`) is the local date and time in the member's time
 *   zone, stored in the UTC fields of a `Date`.
 *
 * `timeZone.ts` converts between them.
 */
export class WallClock extends Date {
  get frame(): 'wall-clock' {
    return 'wall-clock';
  }

  override toISOString(): WallClockText {
    return super.toISOString() as WallClockText;
  }
}

export type WallClockText = string & { readonly frame: 'wall-clock' };
export type CalendarDay = string & { readonly frame: 'calendar-day' };

export type MomentText = string & { readonly frame?: undefined };
export type Moment = (Date & { readonly frame?: undefined }) | MomentText;

// The date library reads the device's local fields. Return the UTC fields there too, so that formatting and date
// arithmetic give the same result whatever the device's time zone.
const units = ['FullYear', 'Month', 'Date', 'Day', 'Hours', 'Minutes', 'Seconds', 'Milliseconds'] as const;
const utcMethods = Date.prototype as unknown as Record<string, unknown>;
for (const unit of units) {
  for (const access of ['get', 'set']) {
    const value = utcMethods[`${access}UTC${unit}`];
    if (value) Object.defineProperty(WallClock.prototype, access + unit, { value, configurable: true });
  }
}
Object.defineProperty(WallClock.prototype, 'getTimezoneOffset', { value: () => 0, configurable: true });
