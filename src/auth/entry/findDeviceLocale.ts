/** The offered way to write dates and numbers that suits a device best: that of its region, or else of its language. */
export function findDeviceLocale<Locale extends { value: string }>(
  offered: readonly Locale[],
  language = '',
  region = '',
): Locale | undefined {
  const find = (start: string, end: string) =>
    offered.find(({ value }) => {
      const locale = value.toLowerCase();
      return locale.startsWith(start.toLowerCase()) && locale.endsWith(end.toLowerCase());
    });
  return (
    (region && (find(`${language}-`, `-${region}`) ?? find('', `-${region}`))) ||
    (language ? find(`${language}-`, '') : undefined)
  );
}
