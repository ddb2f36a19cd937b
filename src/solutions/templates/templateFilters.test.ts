/*
 * Checks how the template library is filtered and how categories are split into sections. The
 * fixtures are listed out of alphabetical order, so the expected names also prove the sorting.
 */
import { expect, test } from 'vitest';
import type { SolutionTemplateModel } from '@/api/SolutionTemplateService';
import { filterTemplates, makeCategorySections, searchCategories } from './templateFilters';

const template = (name: string, is_featured: boolean, categories: string[], short_description?: string) =>
  ({ id: name, name, is_featured, categories, short_description }) as SolutionTemplateModel;

const templates = [
  template('Sales', false, ['crm']),
  template('Budget', true, ['finance'], 'Plan what you spend'),
  template('Agenda', true, ['office'], 'Meetings of the SALES team'),
];

// The fourth row finds Sales by its name although it isn't featured, and Agenda by SALES in its
// description, so case doesn't matter.
test.each([
  { category: 'featured', search: '', names: ['Agenda', 'Budget'] },
  { category: 'crm', search: '', names: ['Sales'] },
  { category: 'crm', search: 'SPEND', names: ['Budget'] }, // a search ignores the category
  { category: 'featured', search: 'sales', names: ['Agenda', 'Sales'] },
  { category: 'empty', search: '', names: [] },
])('category $category with the search "$search"', ({ category, search, names }) => {
  expect(filterTemplates(templates, category, search).map(({ name }) => name)).toEqual(names);
});

test('categories are listed by group, those without a group in a section of their own', () => {
  const groups = [
    { id: 'w', name: 'Work' },
    { id: 'a', name: 'Areas' },
  ];
  const categories = [
    { id: '1', name: 'Sales', group: 'w' },
    { id: '2', name: 'Finance', group: 'w' },
    { id: '3', name: 'Free', group: null },
    { id: '4', name: 'Lost', group: 'gone' },
  ];
  const sections = makeCategorySections(categories, groups, 'Other');
  const names = (list: typeof sections) =>
    list.map(({ title, data }) => [title, ...data.map((category) => category.name)]);
  // Lost appears nowhere, because its group id matches neither a group nor null. Areas has no
  // categories but keeps its section as long as nothing is searched.
  expect(names(sections)).toEqual([['Areas'], ['Other', 'Free'], ['Work', 'Finance', 'Sales']]);
  // F keeps Free and Finance, removes Sales from Work and drops Areas, which is empty.
  expect(names(searchCategories(sections, 'F'))).toEqual([
    ['Other', 'Free'],
    ['Work', 'Finance'],
  ]);
});
