/*
 * Keeps the solution templates with their groups and categories, and the id of the template being
 * previewed. Setters replace whole lists, which are observed shallowly.
 */
import { makeAutoObservable, observable } from 'mobx';
import type {
  SolutionTemplateModel,
  TemplateCategoryModel,
  TemplateGroupModel,
} from '@/api/SolutionTemplateService';
import { sortBy } from '@/utils/sortBy';

/** The solution templates, and the one being previewed. */
export class SolutionTemplateStore {
  /** An empty string when no template is previewed. */
  solutionTemplateId = '';
  templates: SolutionTemplateModel[] = [];
  templateGroups: TemplateGroupModel[] = [];
  templateCategories: TemplateCategoryModel[] = [];

  constructor() {
    makeAutoObservable(
      this,
      {
        templates: observable.shallow,
        templateGroups: observable.shallow,
        templateCategories: observable.shallow,
      },
      { autoBind: true },
    );
  }

  setTemplates(templates: SolutionTemplateModel[]) {
    this.templates = templates;
  }

  /**
   * Ordered by name when stored, so readers need not sort. Categories are treated likewise, while
   * templates keep the order they come in.
   */
  setTemplateGroup(groups: TemplateGroupModel[]) {
    this.templateGroups = sortBy(groups, (group) => group.name);
  }

  setTemplateCategories(categories: TemplateCategoryModel[]) {
    this.templateCategories = sortBy(categories, (category) => category.name);
  }

  setSolutionTemplateId(id: string) {
    this.solutionTemplateId = id;
  }

  /**
   * Ends the preview only; the loaded templates, groups and categories stay.
   */
  forgetWorkspace() {
    this.solutionTemplateId = '';
  }
}
