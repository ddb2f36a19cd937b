/*
 * Reads the catalogue of solution templates and the content behind a template, and installs a
 * template for the member. The methods hold no state and fetch anew on every call; each response
 * passes through a schema, so callers get model objects rather than raw JSON. Where a method takes
 * an account id, it sends it in the account-id header that inWorkspace builds, and that header
 * decides which workspace the platform answers for.
 */
import * as v from 'valibot';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { keyValueStore } from '@/platform/keyValueStore';
import { AccountEntries, api, type AlertOption } from './api';
import { applicationRepairs } from './applicationRepairs';
import { appListValidations } from './appListValidations';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { query } from './query';
import { Records } from './readRecords';
import { recordListPath } from './recordPaths';
import { createRepairs, Id, Label, MaybeText, orElse, readBody, required, validItems } from './repairs';
import { reportRepairs } from './reportRepairs';
import { solutionEntries, solutionRepairs } from './solutionRepairs';

export interface SolutionTemplateModel extends SolutionModel {
  /** The id of the workspace that contains the template's preview. */
  account: string;
  short_description?: string;
  categories: string[];
  is_featured: boolean;
}

export interface TemplateCategoryModel {
  id: string;
  name: string;
  /** The id of the category's group, if it has one. */
  group: string | null;
}

export interface TemplateGroupModel {
  id: string;
  name: string;
}

const { Solution } = DataValidationScope;
const groupRepairs = createRepairs<TemplateGroupModel>(v.looseObject({ id: Id, name: Label }), Solution);
const categoryRepairs = createRepairs<TemplateCategoryModel>(
  v.looseObject({ id: Id, name: Label, group: orElse(v.nullable(v.string()), null) }),
  Solution,
);
/**
 * A template is checked by the same entries as a solution, plus its own three. The object is
 * loose, so keys without an entry come through as they were sent, while categories that do not
 * validate become an empty list.
 */
const templateRepairs = createRepairs<SolutionTemplateModel>(
  v.looseObject({
    ...solutionEntries,
    account: Id,
    short_description: MaybeText,
    categories: orElse(validItems(v.string()), []),
  }),
  Solution,
);
/**
 * The solution stays unknown at this level because createSolution passes it on to solutionRepairs,
 * which knows its shape.
 */
const Installed = v.looseObject({ solution: v.unknown() });
/**
 * Unlike the loose objects above, this one drops every key of the page except items.
 */
const RecordPage = v.object({ items: Records });

/** Templates are in a workspace of their own, which requests for their content must name. */
const inWorkspace = (accountId?: string | null) => ({
  headers: accountId ? { 'account-id': accountId } : {},
});

export class SolutionTemplateService {
  static async getTemplates() {
    return templateRepairs.list((await api.get(Endpoint.SOLUTION_TEMPLATES)).data);
  }

  static async getTemplateCategories() {
    return categoryRepairs.list((await api.get(Endpoint.SOLUTION_TEMPLATE_CATEGORIES)).data);
  }

  static async getTemplateGroup() {
    return groupRepairs.list((await api.get(Endpoint.SOLUTION_TEMPLATE_GROUP)).data);
  }

  static async getSolutions(accountId: string) {
    return solutionRepairs.list((await api.get(Endpoint.SOLUTIONS, inWorkspace(accountId))).data);
  }

  /**
   * Without an accountId no header is set here, and the request goes to the workspace that api
   * picks by itself: that of a previewed template, otherwise the member's own.
   */
  static async getApplications(solutionId: string, accountId?: string) {
    const url = Endpoint.APPLICATIONS_BY_SOLUTION + encodeURIComponent(solutionId);
    return applicationRepairs.list((await api.get(url, inWorkspace(accountId))).data);
  }

  /** The application to open first: the first that is not hidden, if there is one. */
  static async getFirstApp(solutionId: string): Promise<ApplicationModel | undefined> {
    const applications = await SolutionTemplateService.getApplications(solutionId);
    // If every application is hidden, the first one is opened all the same, and an empty list
    // gives undefined. With hidden flags true, false, false the second application is chosen; with
    // true, true the first.
    return applications.find(({ hidden }) => !hidden) ?? applications[0];
  }

  /**
   * Asks for four fields only, so an entry of this list must not be used as a complete
   * application; getApplications loads those.
   */
  static async getAppList(solutionId: string, options?: AlertOption) {
    const url = query(Endpoint.APPLICATIONS_BY_SOLUTION + encodeURIComponent(solutionId), {
      fields: ['id', 'name', 'order', 'hidden'],
    });
    return appListValidations.modelArray((await api.get(url, options)).data).right;
  }

  static async getReports(accountId: string, solutionId: string) {
    const url = Endpoint.REPORTS + encodeURIComponent(solutionId);
    return reportRepairs.list((await api.get(url, inWorkspace(accountId))).data);
  }

  static async getRecords(accountId: string, applicationId: string) {
    const url = query(recordListPath(applicationId), {
      offset: 0,
      limit: 0,
    });
    // The records are read with a POST, and isLoad marks it as a load. Without the mark a failure
    // would count as something that could not be saved, and the alert about the network would stay
    // open after reconnecting.
    const options = { isLoad: true, ...inWorkspace(accountId) };
    return readBody(RecordPage, (await api.post(url, { preview: true }, options)).data).items;
  }

  /** Installs the template into the member's own workspace, even while a template is previewed. */
  static async createSolution(templateId: string) {
    // The stored id is sent explicitly because a header set by the caller wins over the workspace
    // of a previewed template. Without it, an installation during a preview would be addressed to
    // the template's workspace.
    const accountId = await keyValueStore.getItem(AccountEntries.account);
    // The path tag throws for an id that would change the address, such as an empty one or one
    // with a slash, so nothing is sent in that case.
    const url = Endpoint.SOLUTION_TEMPLATES + path`${templateId}/` + Endpoint.INSTALL;
    const { solution } = readBody(Installed, (await api.post(url, {}, inWorkspace(accountId))).data);
    return { solution: required(solutionRepairs.item(solution)) };
  }
}
