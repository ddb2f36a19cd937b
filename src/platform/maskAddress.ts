const MASK = '***';
const CREDENTIAL_IN_QUERY = /([?&](?:key|policy|signature)=)[^&#]*/gi;
/** The URLs of the file service contain the policy and signature in their path. */
const CREDENTIAL_IN_PATH = /(\/security(?:=|%3d))[^/?#]*/gi;

/** Masks the credentials in a URL for error reports. */
export function maskAddress(address: string): string {
  return address.replace(CREDENTIAL_IN_QUERY, `$1${MASK}`).replace(CREDENTIAL_IN_PATH, `$1${MASK}`);
}
