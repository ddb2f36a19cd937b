/** The pair that the file service wants with every address; it never runs out here. */
export function fileSecurity() {
  const policy = Buffer.from(JSON.stringify({ call: ['read', 'store', 'convert'] })).toString('base64url');
  return { policy, signature: 'local' };
}
