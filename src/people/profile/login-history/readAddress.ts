/** An IPv4 address may be embedded in an IPv6 one; any other is shown as it is. */
export function readAddress(address: string | null | undefined): string {
  return /^::ffff:(\d+(?:\.\d+){3})$/i.exec(address ?? '')?.[1] ?? address ?? '';
}
