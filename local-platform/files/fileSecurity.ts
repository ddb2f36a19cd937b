/** The policy and signature that reading and storing files requires; here they never expire. */
export function fileSecurity() {
  const policy = Buffer.from(JSON.stringify({ call: ['read', 'store', 'convert'] })).toString('base64url');
  return { policy, signature: 'local' };
}
