/** The time zone in the member's profile, in which the app shows all dates. */
export class UserTimezone {
  private static instance: UserTimezone | undefined;
  private timezone = 'UTC';

  static default() {
    return (this.instance ??= new UserTimezone());
  }

  getUserTimezone() {
    return this.timezone;
  }

  setUseTimezone(timezone: string) {
    this.timezone = timezone;
  }
}
