import { NavigationRouteContext } from '@react-navigation/native';
import { DomUtils, parseDocument } from 'htmlparser2';
import type { ReactElement, ReactNode } from 'react';
import { renderToString } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { fieldRepairs } from '@/api/applicationRepairs';
import { Fields } from '@/cells/Fields';
import { applicationId, makeSampleStores } from '@/cells/gallery/sampleStores';
import { samples, strangeValues } from '@/cells/parts/samples';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import type { Stores } from '@/stores/stores';
import { StoresProvider } from '@/stores/storesContext';
import { withInvalidParts } from '@/utils/testing/withInvalidParts';
import { defaultParams } from '../../local-platform/fields/registry.ts';
import { Controls } from './controls/Controls';
import { RecordForm } from './form/RecordForm';
import { RecordFormContext } from './form/RecordFormContext';
import { editModals } from './modals/editModals';

// A sheet and a sortable list only render in a browser; here their contents are on the page.
vi.mock('./modals/EditSheet', () => ({ EditSheet: ({ children }: { children: ReactNode }) => children }));
vi.mock('@/ui/lists/SortableList', () => ({
  SortableList: ({ items, renderItem }: { items: unknown[]; renderItem: (item: unknown) => ReactElement }) =>
    items.map(renderItem),
}));
// These libraries only load when bundled.
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
vi.mock('react-native-sortables', () => ({ default: { Handle: () => null } }));
vi.mock('@/ui/theme/useFonts', () => ({ getPageFonts: () => '' }));
vi.mock('@react-navigation/material-top-tabs', () => ({ createMaterialTopTabNavigator: () => ({}) }));

// Pages of documents compare their address with that of the app.
vi.stubGlobal('location', new URL('https://app.test'));

const modalKey = 'form';

/** Draws the cell, the control and the editor of a field. */
function draw(field: FieldModel, value: unknown, stores: Stores) {
  const { slug, field_type: type, params } = field;
  const editModal = { ...initialRecordModalData.editModal, field };
  stores.recordStore.setRecordModals(modalKey, { ...initialRecordModalData, editModal });
  const form = new RecordForm({ values: { [slug]: value }, applicationId, structure: [field] });
  const Editor = editModals[type] ?? (() => null);
  return renderToString(
    <StoresProvider value={stores}>
      <NavigationRouteContext value={{ key: 'screen', name: 'screen', params: { modalKey } }}>
        <SolutionIdContext value={{ ...defaultContext, applicationId }}>
          <RecordFormContext value={form}>
            <Fields type={type} slug={slug} fieldValue={value} params={params} />
            <Controls field={field} recordId="record0" />
            <Editor />
          </RecordFormContext>
        </SolutionIdContext>
      </NavigationRouteContext>
    </StoresProvider>,
  );
}

const help = { data: { type: 'doc', content: [] }, html: '<p>Help</p>', preview: '<p>Help</p>' };

test.each(Object.values(FieldType))('%s: an invalid value or setting does not stop the app', (type) => {
  const stores = makeSampleStores();
  const makeField = (params: unknown) =>
    fieldRepairs.item({ slug: type, label: type, field_type: type, params });
  for (const { params, value, long } of samples.filter((sample) => sample.type === type)) {
    const settings = { ...defaultParams(type), help_doc: help, ...params };
    const cases = [
      ...[...strangeValues, value, long, ...withInvalidParts(value)].map((invalid) => [settings, invalid]),
      ...[...withInvalidParts(settings)].map((invalid) => [invalid, value]),
    ];
    for (const [fieldSettings, fieldValue] of cases) {
      const field = makeField(fieldSettings)!;
      expect(
        () => draw(field, fieldValue, stores),
        JSON.stringify([fieldSettings, fieldValue]),
      ).not.toThrow();
    }
  }
});

test.each(Object.values(FieldType))('%s: no link of a help text lies inside a button', (type) => {
  const { params, value } = samples.find((sample) => sample.type === type) ?? {};
  const html = '<p>See <a href="https://example.com">our guide</a></p>';
  const data = { type: 'doc', content: [{ type: 'paragraph', content: [{ type: 'text', text: 'See' }] }] };
  const settings = { ...defaultParams(type), ...params, help_doc: { ...help, data, html } };
  const field = fieldRepairs.item({ slug: type, label: type, field_type: type, params: settings })!;
  const page = parseDocument(draw(field, value, makeSampleStores()));
  const isButton = ({ name, attribs }: { name: string; attribs: Record<string, string> }) =>
    attribs.role === 'button' || name === 'button';
  const buttons = DomUtils.findAll(isButton, page.children);
  expect(buttons.filter((button) => DomUtils.textContent(button).includes('our guide'))).toEqual([]);
});

test.each([
  { type: 'textfield', value: 'Serial number' },
  { type: 'textareafield', value: 'Two\nlines' },
  { type: 'fullnamefield', value: { first_name: 'Ann'.repeat(50), last_name: 'Lee'.repeat(50) } },
  { type: 'signaturefield', value: { text: 'Ann'.repeat(200) } },
] as const)('$type: phones cut nothing off a text that is longer than its limit', ({ type, value }) => {
  const params = { ...defaultParams(type), max_length: 4 };
  const field = fieldRepairs.item({ slug: type, label: type, field_type: type, params })!;
  const page = parseDocument(draw(field, value, makeSampleStores()));
  const inputs = DomUtils.findAll(({ attribs }) => Boolean(attribs.maxlength), page.children);
  const room = inputs.map((input) => {
    const text = input.attribs.value ?? DomUtils.textContent(input);
    return Number(input.attribs.maxlength) - text.length;
  });
  expect(room.length).toBeGreaterThan(0);
  expect(Math.min(...room)).toBeGreaterThanOrEqual(0);
});

test('a copied formula shows its own name, help text and result', () => {
  const result = { slug: 'first', label: 'First', field_type: 'textfield', params: {} };
  const params = { target_field_structure: result, help_doc: { html: help.html } };
  const field = fieldRepairs.item({ slug: 'copy', label: 'Copy', field_type: 'formulafield', params })!;
  const text = DomUtils.textContent(parseDocument(draw(field, 'Own', makeSampleStores())));
  expect(text).not.toContain('First');
  expect(text).toMatch(/Copy.*Help.*Own/);
});
