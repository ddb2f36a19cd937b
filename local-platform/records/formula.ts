const MAX_PARTS = 1000;

/**
 * Evaluates an arithmetic formula such as `{price} * (1 - {discount} / 100)`.
 * Returns null when an operand is missing.
 */
export function calculate(formula: string, numberOf: (slug: string) => number | undefined): number | null {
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
    return part.startsWith('{') ? (numberOf(part.slice(1, -1)) ?? Number.NaN) : Number(part);
  }

  const result = sum();
  return Number.isFinite(result) ? Math.round(result * 1e6) / 1e6 : null;
}
