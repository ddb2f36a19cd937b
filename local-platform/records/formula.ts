const MAX_PARTS = 1000;

/**
 * Evaluates an arithmetic formula such as `{price} * (1 - {discount} / 100)`.
 * Returns null when an operand is missing or not a number.
 */
export function calculate(formula: string, valueOf: (slug: string) => unknown): number | null {
  const parts = formula.match(/\{[^{}]*\}|\d+(?:\.\d+)?|[-+*/()]/g) ?? [];
  // Many nested parentheses would end in a stack overflow, for everybody who opens the table.
  if (parts.length > MAX_PARTS) return null;
  let position = 0;

  function sum(): number {
    let result = product();
    while (parts[position] === '+' || parts[position] === '-') {
      result = parts[position++] === '+' ? result + product() : result - product();
    }
    return result;
  }

  function product(): number {
    let result = factor();
    while (parts[position] === '*' || parts[position] === '/') {
      result = parts[position++] === '*' ? result * factor() : result / factor();
    }
    return result;
  }

  function factor(): number {
    const part = parts[position++];
    if (part === '-') return -factor();
    if (part === '(') {
      const result = sum();
      position++;
      return result;
    }
    if (part === undefined) return Number.NaN;
    if (!part.startsWith('{')) return Number(part);
    const value = valueOf(part.slice(1, -1));
    return value === null || value === undefined || value === '' ? Number.NaN : Number(value);
  }

  const result = sum();
  return Number.isFinite(result) ? Math.round(result * 1e6) / 1e6 : null;
}
