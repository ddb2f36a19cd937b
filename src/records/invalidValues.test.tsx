import { NavigationRouteContext } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { renderToString } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { applicationId, makeSampleStores } from '@/cells/gallery/sampleStores';
import { samples, strangeValues } from '@/cells/parts/samples';
import { FieldType } from '@/model/fields/FieldType';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import { StoresProvider } from '@/stores/storesContext';
import { withInvalidParts } from '@/utils/testing/withInvalidParts';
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

const modalKey = 'form';

test.each(Object.values(FieldType))('%s: its control and editor open with any value', (type) => {
  const stores = makeSampleStores();
  const Editor = editModals[type] ?? (() => null);
  for (const { params = {}, value, long } of samples.filter((sample) => sample.type === type)) {
    const field = { slug: type, label: type, field_type: type, params };
    const editModal = { ...initialRecordModalData.editModal, field };
    stores.recordStore.setRecordModals(modalKey, { ...initialRecordModalData, editModal });
    for (const invalid of [...strangeValues, value, long, ...withInvalidParts(value)]) {
      const form = new RecordForm({ values: { [type]: invalid }, applicationId, structure: [field] });
      const draw = () =>
        renderToString(
          <StoresProvider value={stores}>
            <NavigationRouteContext value={{ key: 'screen', name: 'screen', params: { modalKey } }}>
              <SolutionIdContext value={{ ...defaultContext, applicationId }}>
                <RecordFormContext value={form}>
                  <Controls field={field} recordId="record0" />
                  <Editor />
                </RecordFormContext>
              </SolutionIdContext>
            </NavigationRouteContext>
          </StoresProvider>,
        );
      expect(draw, JSON.stringify(invalid)).not.toThrow();
    }
  }
});
