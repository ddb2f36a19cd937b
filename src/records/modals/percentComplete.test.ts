import { expect, test } from 'vitest';
import { getPercentText, transform } from './percentComplete';

test.each([
  { typed: '', value: 0, shown: '0' },
  { typed: '07', value: 7, shown: '7' },
  { typed: '12.', value: 12, shown: '12.' },
  { typed: '12.50', value: 12.5, shown: '12.50' },
  { typed: '12,', value: 12, shown: '12.' },
  { typed: '150', value: 100, shown: '100' },
  { typed: '-5', value: 0, shown: '0' },
  { typed: 'half', value: 40, shown: '40' },
  { typed: '50%', value: 50, shown: '50' },
  { typed: ' 50 % ', value: 50, shown: '50' },
  { typed: '12,345', value: 12.345, shown: '12.345' },
])('"$typed" in the percent box', ({ typed, value, shown }) => {
  expect(getPercentText(typed, '40')).toBe(shown);
  expect(transform.output(shown)).toBe(value);
});
