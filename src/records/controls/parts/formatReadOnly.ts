interface NumberLook {
  precision?: number | null;
  /** Grouping stays on unless it is switched off. */
  separator?: boolean;
}

/**
 * A stored decimal text as the form shows it. Decimals are cut, never rounded, and filled up with zeros only
 * where there are none: what a member reads is what is stored.
 */
export function formatReadOnly(value: string, { precision, separator = true }: NumberLook): string {
  const [whole = '', decimals] = value.split('.');
  const shownWhole = separator ? whole.replaceAll(/(?<=\d)(?=(\d{3})+$)/g, ',') : whole;
  if (!precision || precision < 1) return shownWhole;
  const shownDecimals = Number(decimals) ? decimals?.slice(0, precision) : '0'.repeat(precision);
  return `${shownWhole}.${shownDecimals}`;
}
