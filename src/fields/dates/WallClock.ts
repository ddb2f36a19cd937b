/**
 * Texts and dates that look alike but mean different things travel through the app. Their types
 * keep them apart:
 *
 * - a moment (`Moment`) is a plain `Date` or the ISO text that the server stores;
 * - a calendar day (`CalendarDay`) is a "yyyy-MM-dd" text, the same day for everybody;
 * - a wall-clock reading (`WallClock`, as text `WallClockText`) is what a clock in the member's
 *   time zone shows, held in the UTC fields of a date.
 *
 * The functions of `timeZone.ts` lead from one to the other.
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

// The date library reads the device's fields. Here they are the UTC fields too, so that a reading is
// formatted and moved by days or months in the same way on every device.
const units = ['FullYear', 'Month', 'Date', 'Day', 'Hours', 'Minutes', 'Seconds', 'Milliseconds'] as const;
const utcMethods = Date.prototype as unknown as Record<string, unknown>;
for (const unit of units) {
  for (const access of ['get', 'set']) {
    const value = utcMethods[`${access}UTC${unit}`];
    if (value) Object.defineProperty(WallClock.prototype, access + unit, { value, configurable: true });
  }
}
Object.defineProperty(WallClock.prototype, 'getTimezoneOffset', { value: () => 0, configurable: true });
