import { expect, test } from 'vitest';
import { labelsOf } from '../../local-platform/fields/labelsOf.ts';
import { getLabels } from './labels';

const none = { prefix: '', suffix: '' };
const texts = { prefix: 'about ', suffix: null };

test.each([
  { type: 'numberfield', params: texts, labels: { prefix: 'about ', suffix: '' } },
  { type: 'numberfield', params: { ...texts, include_labels: false }, labels: none },
  { type: 'autonumberfield', params: texts, labels: none },
  {
    type: 'autonumberfield',
    params: { ...texts, include_labels: true },
    labels: { prefix: 'about ', suffix: '' },
  },
  { type: 'countfield', params: {}, labels: none },
] as const)(
  'a $type with $params has the labels $labels, also on the platform',
  ({ type, params, labels }) => {
    expect(getLabels({ field_type: type, params })).toEqual(labels);
    expect(labelsOf({ field_type: type, params })).toEqual(labels);
  },
);
