import { expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { formatFigure as formatInChart } from '../../../../../local-platform/dashboards/chartData.ts';
import type { Application } from '../../../../../local-platform/data/types.ts';
import { type FigureFormat, formatFigure, getNestedFieldStructure } from './formatFigure';

const field = (field_type: string, params: FieldParamsModel = {}) =>
  ({ slug: 'f', label: 'F', field_type, params }) as FieldModel;
const goal = { avoidDateConversion: true };
const currencies = [{ code: 'EUR', sign: '€' }];

test.each<[value: string | number | null, FieldModel | undefined, FigureFormat, string]>([
  [5400, field('durationfield'), {}, '1.5 hours'],
  [5400, field('durationfield'), goal, '5,400 hours'],
  [12.345, field('percentfield', { precision: 1 }), {}, '12.3%'],
  [1234567, field('numberfield'), {}, '1,234,567'],
  [1234567, field('numberfield', { separator: false }), {}, '1234567'],
  [-2.5, field('numberfield', { precision: 0, suffix: ' km' }), {}, '-2 km'],
  ['1200.5', field('currencyfield', { currency: 'EUR', precision: 2 }), {}, '€1,200.50'],
  [1.005, field('currencyfield', { currency: 'EUR', precision: 2 }), {}, '€1.01'],
  [7, field('currencyfield', { currency: 'XXX' }), {}, '7'],
  [0.5, field('numberfield', { precision: 2 }), goal, '0.5'],
  [1, field('numberfield', { precision: 2 }), goal, '1.0'],
  ['2.5', field('numberfield'), goal, '2.5'],
  [250.75, field('numberfield', { precision: 0 }), goal, '250.75'],
  ['1000.10', field('currencyfield', { currency: 'EUR' }), goal, '€1,000.1'],
  [12.345, undefined, { customPrecision: 0 }, '12'],
  ['12.50', undefined, { customPrecision: 2 }, '12.50'],
  ['about 12', undefined, { customPrecision: 0 }, 'about 12'],
  [null, field('numberfield', { suffix: ' km' }), {}, '–'],
])('formats %o', (value, structure, format, text) => {
  expect(formatFigure(value, structure, format, i18n.t, currencies)).toBe(text);
});

test('the values of a lookup of a rollup are described by the innermost field', () => {
  const amount = field('currencyfield');
  const rollup = field('rollupfield', { target_field_structure: amount });
  expect(getNestedFieldStructure(field('lookupfield', { target_field_structure: rollup }))).toBe(amount);
});

test.each<[value: number, FieldModel, string]>([
  [1.005, field('currencyfield', { currency: 'EUR', precision: 2 }), '€1.01'],
  [-1.005, field('currencyfield', { currency: 'EUR', precision: 2 }), '-€1.00'],
  [-1234.5, field('currencyfield', { currency: 'EUR', precision: 2 }), '-€1,234.50'],
  [-0.4, field('numberfield', { precision: 0 }), '0'],
  [-2.5, field('numberfield', { precision: 0, separator: false, suffix: ' km' }), '-2 km'],
  [12.345, field('percentfield', { precision: 1 }), '12.3%'],
  // Without a precision, as cells show the values.
  [4.5, field('ratingfield'), '4.5'],
  [12.3456, field('numberfield'), '12.35'],
  [12.5, field('currencyfield', { currency: 'EUR' }), '€13'],
])(
  '%o is written alike by a widget and above a chart, also when it is calculated',
  (figure, source, text) => {
    const rollup = field('rollupfield', {
      target_field_structure: field('formulafield', { target_field_structure: source }),
    });
    const application = { structure: [rollup] } as unknown as Application;
    expect(formatFigure(figure, getNestedFieldStructure(rollup), {}, i18n.t, currencies)).toBe(text);
    expect(formatInChart(application, { slug: 'f', aggregation: { type: 'sum' } }, figure)).toBe(text);
  },
);
