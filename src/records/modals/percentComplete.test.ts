/*
 * Sends each typed text through both steps as the input does: "150" becomes "100", and the number
 * is read from that.
 */
import { expect, test } from 'vitest';
import { getPercentText, transform } from './percentComplete';

// "half" counts as 0 when the range is checked, so it stays visible, yet its value is null.
test.each([
  { typed: '', value: 0, shown: '' },
  { typed: '07', value: 7, shown: '07' },
  { typed: '12.', value: 12, shown: '12.' },
  { typed: '12.50', value: 12.5, shown: '12.50' },
  { typed: '150', value: 100, shown: '100' },
  { typed: '-5', value: 0, shown: '0' },
  { typed: 'half', value: null, shown: 'half' },
  { typed: ' 50 % ', value: 50, shown: ' 50 % ' },
  { typed: '12,345', value: 12.345, shown: '12,345' },
  { typed: '１２', value: 12, shown: '１２' },
])('"$typed" in the percent box', ({ typed, value, shown }) => {
  expect(getPercentText(typed)).toBe(shown);
  expect(transform.output(shown)).toBe(value);
});
