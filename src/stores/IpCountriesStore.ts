import { makeAutoObservable, observable } from 'mobx';

/** The countries of IP addresses, as far as they have been looked up. */
export class IpCountriesStore {
  /** Country codes by IP address. */
  ipAddressDictionary: Record<string, string> = {};

  constructor() {
    makeAutoObservable(this, { ipAddressDictionary: observable.ref }, { autoBind: true });
  }

  /** Adds country codes; existing entries are kept. */
  setIP(countries: Record<string, string>) {
    this.ipAddressDictionary = { ...countries, ...this.ipAddressDictionary };
  }

  forgetWorkspace() {
    this.ipAddressDictionary = {};
  }
}
