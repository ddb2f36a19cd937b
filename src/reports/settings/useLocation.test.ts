/*
 * Checks that `useLocation` gives the slug of a map's location field only while that field still
 * has the address type. Each row stores a table and a report in the shared stores, then runs the
 * hook with their ids as context.
 */
import { expect, test } from 'vitest';
import type { FieldType } from '@/model/fields/FieldType';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useLocation } from './useLocation';

test.each<{ type: FieldType; slug: string | null }>([
  { type: 'addressfield', slug: 'home' },
  { type: 'textfield', slug: null }, // Somebody has changed its type: the map asks for another field.
])('a map whose locations are in a $type uses $slug', ({ type, slug }) => {
  const structure = [{ slug: 'home', label: 'Home', field_type: type, params: {} }];
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure });
  const state = { locationByWindow: { selectedFieldSlug: 'home' } };
  // The report names `home` in both rows, so only the field's type can make the difference.
  stores.reportStore.setCurrentReport({ ...defaultReport, id: 'r', application: 'a', state });
  const { locationSlug } = runHook(useLocation, { context: { reportId: 'r', applicationId: 'a' } });
  expect(locationSlug).toBe(slug);
});
