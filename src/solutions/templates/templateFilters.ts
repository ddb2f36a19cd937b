import type {
  SolutionTemplateModel,
  TemplateCategoryModel,
  TemplateGroupModel,
} from '@/api/SolutionTemplateService';
import { sortBy } from '@/utils/sortBy';

/** The category id of the templates that the platform recommends. */
export const categoryFeaturedType = 'featured';

/** A search covers the whole library, regardless of the category. */
export function filterTemplates(
  templates: readonly SolutionTemplateModel[],
  category: string,
  search: string,
): SolutionTemplateModel[] {
  const wanted = search.toLowerCase();
  const isWanted = (template: SolutionTemplateModel) => {
    if (wanted) {
      return [template.name, template.short_description].some((text) => text?.toLowerCase().includes(wanted));
    }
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
  const wanted = search.toLowerCase();
  if (!wanted) return sections;
  return sections
    .map(({ title, data }) => ({
      title,
      data: data.filter((category) => category.name.toLowerCase().startsWith(wanted)),
    }))
    .filter((section) => section.data.length > 0);
}
