const MASK = '***';
const CREDENTIAL_IN_QUERY = /([?&](?:key|policy|signature)=)[^&#]*/gi;
/** The file service takes policy and signature as a part of the path. */
const CREDENTIAL_IN_PATH = /(\/security(?:=|%3d))[^/?#]*/gi;

/** The address for an error report, without the credentials that open a member's files. */
export function maskAddress(address: string): string {
  return address.replace(CREDENTIAL_IN_QUERY, `$1${MASK}`).replace(CREDENTIAL_IN_PATH, `$1${MASK}`);
}
