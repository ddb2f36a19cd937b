/** For links in content written by members: no other URL schemes are passed to the system, which may open any app. */
export function isOpenableLink(url: string): boolean {
  return /^(https?|mailto|tel|sms):/i.test(url.trim());
}
