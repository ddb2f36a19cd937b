import { expect, test, vi } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { Modal } from '@/model/records/Modal';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { keyboard } from '@/platform/keyboard';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useFieldControl } from './useFieldControl';

test('a field that is pressed while another one is edited does not take over its sheet', () => {
  vi.spyOn(keyboard, 'dismiss').mockImplementation(() => {});
  const { recordStore } = stores;
  recordStore.setRecordModals('form', initialRecordModalData);
  const press = (slug: string) => {
    const field = { slug, label: slug, field_type: FieldType.textfield, params: {} };
    const params = { modalKey: 'form' };
    runHook(() => useFieldControl(field, 'r1', Modal.textFieldEditModal), { params }).showFieldEditor();
    return recordStore.recordModals.get('form')?.editModal.field.slug;
  };
  expect([press('first'), press('second')]).toEqual(['first', 'first']);
  recordStore.closeRecordEditModal('form');
  expect(press('second')).toBe('second');
});
