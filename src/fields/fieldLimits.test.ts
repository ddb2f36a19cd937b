import { beforeEach, expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import type { AvailableFieldLimits } from '@/model/fields/FieldLimits';
import { FieldType } from '@/model/fields/FieldType';
import { stores } from '@/stores/stores';
import {
  clearSubItemsLimits,
  decreaseAvailableFieldLimit,
  getLimitError,
  hasReachedFieldsLimit,
  increaseAvailableFieldLimits,
  setAvailableLimits,
  setSubItemsLimits,
} from './fieldLimits';

const { fieldLimitsStore } = stores;
const plenty: AvailableFieldLimits = {
  total: 9,
  calculated_fields: 9,
  linkedrecordfield: 9,
  lookupfield: 9,
  countfield: 9,
  rollupfield: 9,
  formulafield: 9,
};

beforeEach(() => {
  fieldLimitsStore.clearSubItemsLimits();
  fieldLimitsStore.setAvailableFieldLimits(plenty);
  fieldLimitsStore.setLimits({
    application: { total: 101, calculated_fields: 102, linkedrecordfield: 103, lookupfield: 104 },
    'sub-items': { total: 105, linkedrecordfield: 106 },
  });
});

test.each([
  { used: { total: 0 }, refused: FieldType.textfield, limit: '101', accepted: undefined },
  {
    used: { calculated_fields: 0 },
    refused: FieldType.rollupfield,
    limit: '102',
    accepted: FieldType.textfield,
  },
  {
    used: { linkedrecordfield: 0 },
    refused: FieldType.linkedrecordfield,
    limit: '103',
    accepted: FieldType.lookupfield,
  },
  { used: { lookupfield: 0 }, refused: FieldType.lookupfield, limit: '104', accepted: FieldType.countfield },
])('$used refuses $refused', ({ used, refused, limit, accepted }) => {
  fieldLimitsStore.setAvailableFieldLimits({ ...plenty, ...used });
  expect(hasReachedFieldsLimit(refused)).toBe(true);
  expect(getLimitError(refused)).toContain(limit);
  if (accepted) expect(hasReachedFieldsLimit(accepted)).toBe(false);
});

test('a sub-items field has its own limits', () => {
  fieldLimitsStore.setAvailableFieldLimits({ ...plenty, total: 0 });
  fieldLimitsStore.setSubItemsLimits({ total: 1, linkedrecordfield: 0 });
  expect(hasReachedFieldsLimit(FieldType.textfield)).toBe(false);
  expect(hasReachedFieldsLimit(FieldType.linkedrecordfield)).toBe(true);
  expect(getLimitError(FieldType.linkedrecordfield)).toContain('106');
});

test('a field counts against the total and its own kinds, and gives them back', () => {
  const rollup = { applicationId: 'a', fieldType: FieldType.rollupfield };
  decreaseAvailableFieldLimit(rollup);
  expect(fieldLimitsStore.availableFieldLimits).toEqual({
    ...plenty,
    total: 8,
    rollupfield: 8,
    calculated_fields: 8,
  });
  increaseAvailableFieldLimits(rollup);
  decreaseAvailableFieldLimit({ applicationId: 'a', slug: 'unknown' });
  expect(fieldLimitsStore.availableFieldLimits).toEqual(plenty);
});

test('the limits of the open table hold for no other, whose record may be open in front', () => {
  fieldLimitsStore.setAvailableFieldLimits({ ...plenty, total: 0 }, 'open');
  const isFull = (applicationId: string) => hasReachedFieldsLimit(FieldType.textfield, applicationId);
  expect([isFull('open'), isFull('other')]).toEqual([true, false]);
  increaseAvailableFieldLimits({ applicationId: 'other', fieldType: FieldType.textfield });
  expect(isFull('open')).toBe(true);
  fieldLimitsStore.forgetWorkspace();
});

test('the limits of a table that was left do not replace those of the next one', async () => {
  const answers: ((limits: AvailableFieldLimits) => void)[] = [];
  const answer = () => new Promise<AvailableFieldLimits>((resolve) => answers.push(resolve));
  vi.spyOn(RecordService, 'fetchAvailableFieldLimits').mockImplementation(answer);
  const loads = [setAvailableLimits('left'), setAvailableLimits('next')];
  answers[1]!(plenty);
  answers[0]!({ ...plenty, total: 0 });
  await Promise.all(loads);
  expect(fieldLimitsStore.availableFieldLimits).toEqual(plenty);
});

test('limits of sub-items that arrive after their sheet was closed hold no more', async () => {
  const full = { total: 0, linkedrecordfield: 0 };
  vi.spyOn(RecordService, 'fetchAvailableSubItemFieldLimits').mockResolvedValue(full);
  const load = setSubItemsLimits('a', 'items');
  clearSubItemsLimits();
  await load;
  expect(hasReachedFieldsLimit(FieldType.textfield)).toBe(false);
});

test("the preview of a template asks for no limits: the table is not the member's", async () => {
  const asked = vi.spyOn(RecordService, 'fetchAvailableFieldLimits').mockResolvedValue(plenty);
  const askedForSubItems = vi
    .spyOn(RecordService, 'fetchAvailableSubItemFieldLimits')
    .mockResolvedValue({ total: 1, linkedrecordfield: 1 });
  const askAll = async () => {
    await Promise.all([setAvailableLimits('a'), setSubItemsLimits('a', 'items')]);
    return asked.mock.calls.length + askedForSubItems.mock.calls.length;
  };
  stores.solutionTemplateStore.setSolutionTemplateId('template');
  expect(await askAll()).toBe(0);
  stores.solutionTemplateStore.setSolutionTemplateId('');
  expect(await askAll()).toBe(2);
});
