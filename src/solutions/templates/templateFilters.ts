import type {
  SolutionTemplateModel,
  TemplateCategoryModel,
  TemplateGroupModel,
} from '@/api/SolutionTemplateService';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';

/** The category id of the templates that the platform recommends. */
export const categoryFeaturedType = 'featured';

/** A search covers the whole library, regardless of the category. */
export function filterTemplates(
  templates: readonly SolutionTemplateModel[],
  category: string,
  search: string,
): SolutionTemplateModel[] {
  const matches = createMatcher(search);
  const isWanted = (template: SolutionTemplateModel) => {
    if (search.trim()) return matches(template.name, template.short_description);
    return category === categoryFeaturedType ? template.is_featured : template.categories.includes(category);
  };
  return sortBy(templates.filter(isWanted), (template) => template.name);
}

export interface CategorySection {
  title: string;
  data: TemplateCategoryModel[];
}

/** One section per group, and one for categories without a group, sorted by title. */
export function makeCategorySections(
  categories: readonly TemplateCategoryModel[],
  groups: readonly TemplateGroupModel[],
  otherTitle: string,
): CategorySection[] {
  const sections = [{ id: null, name: otherTitle }, ...groups].map(({ id, name }) => ({
    title: name,
    data: sortBy(
      categories.filter((category) => category.group === id),
      (category) => category.name,
    ),
  }));
  return sortBy(sections, (section) => section.title);
}

/** The categories whose name starts with the text. Without a text, empty sections are kept. */
export function searchCategories(sections: CategorySection[], search: string): CategorySection[] {
  if (!search.trim()) return sections;
  const matches = createMatcher(search, 'startsWith');
  return sections
    .map(({ title, data }) => ({
      title,
      data: data.filter((category) => matches(category.name)),
    }))
    .filter((section) => section.data.length > 0);
}
