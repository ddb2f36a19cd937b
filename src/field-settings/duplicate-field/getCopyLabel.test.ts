/*
 * Checks the label that is offered for a field's copy, given the labels that exist beside it.
 */
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { getCopyLabel } from './getCopyLabel';

const field = (label: string) => ({ label, slug: label, field_type: FieldType.textfield, params: {} });

// The last row cuts 50 letters to 42; with " Copy" that makes 47.
test.each([
  { label: 'Budget', others: [], copy: 'Budget Copy' },
  { label: 'Budget', others: ['Budget Copy'], copy: 'Budget Copy 1' },
  { label: 'Budget Copy 2', others: ['Budget Copy', 'Budget Copy 4'], copy: 'Budget Copy 5' },
  { label: 'Phase 2', others: [], copy: 'Phase 2 Copy' },
  { label: 'a'.repeat(50), others: [], copy: `${'a'.repeat(42)} Copy` },
])('$label beside $others', ({ label, others, copy }) => {
  expect(getCopyLabel(field(label), [label, ...others].map(field))).toBe(copy);
});
