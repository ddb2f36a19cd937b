/** A person, as for the address book. */
export interface ContactCard {
  givenName: string;
  familyName: string;
  displayName: string;
  company: string;
  jobTitle: string;
  department: string;
  emailAddresses: { label: string; email: string }[];
  phoneNumbers: { label: string; number: string }[];
  birthday?: { day: number; month: number; year: number };
  /** Accounts in social networks. */
  imAddresses: { service: string; username: string }[];
  /** The URL of the person's picture. */
  thumbnailPath?: string;
}

export interface Contacts {
  /**
   * Opens the form for a new contact, filled in; the member saves or discards it there.
   *
   * @param cancelTitle of the form's button, which iPhones write in English otherwise
   */
  add(card: ContactCard, cancelTitle: string): Promise<void>;
}
