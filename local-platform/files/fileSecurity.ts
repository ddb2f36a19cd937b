/** The policy and signature required in file URLs; here they never expire. */
export function fileSecurity() {
  const policy = Buffer.from(JSON.stringify({ call: ['read', 'store', 'convert'] })).toString('base64url');
  return { policy, signature: 'local' };
}
